/*
 * Frames a group of shift rows with a heading that names their organisation and section. The
 * caller passes just a section id; the names and the tag are looked up in the store, and the rows
 * come in as children. The card does not inspect those rows, so the caller has to work out whether
 * they are complete.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {ClockCardInfoHeader} from '@/common/info/ClockCardInfoHeader';
import {theme} from '@/common/theme';
import {getOrgNameById} from '@/store/profile/selectors';
import {sltOrgIdBySectionId, sltSectionNameById, sltSectionTagById} from '@/store/sections/sectionSelectors';

interface SectionCardProps {
  sectionId: string;
  /** Every row on the card is ticked. */
  isComplete: boolean;
  children: ReactNode;
}

/** The employee's own or offered shifts at one outlet on one day. */
export const SectionCard = ({sectionId, isComplete, children}: SectionCardProps) => {
  // Has to come first: the organisation's name is looked up by this id, while the section's name
  // and tag need the section id alone.
  const orgId = useTypedCachedSelector(sltOrgIdBySectionId, {sectionId});
  return (
    <View style={[styles.card, isComplete && styles.complete]}>
      <ClockCardInfoHeader
        orgId={orgId}
        orgName={useTypedCachedSelector(getOrgNameById, {orgId})}
        sectionName={useTypedCachedSelector(sltSectionNameById, {sectionId})}
        sectionTag={useTypedCachedSelector(sltSectionTagById, {sectionId})}
      />
      <Divider size={1} />
      {children}
    </View>
  );
};

const {color, spacing} = theme;
/**
 * The complete style follows the card style in the array, so its border colour wins. It changes
 * nothing but the colour, so ticking the last row does not shift the layout.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.tiny,
    padding: spacing.mini,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: color.gray4,
    backgroundColor: color.white,
  },
  complete: {borderColor: color.turquoise},
});
