/*
 * Frames its children in a bordered card, headed by the organisation and section that it looks up
 * from the section's id alone. The caller decides what is inside and when the card counts as
 * complete.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Divider} from '../../common/Divider';
import {ClockCardInfoHeader} from '../../common/info/ClockCardInfoHeader';
import {theme} from '../../common/theme';
import {useTypedCachedSelector} from '../../core/storeAccess';
import {getOrgNameById} from '../../profile/state/selectors';
import {sltOrgIdBySectionId, sltSectionNameById, sltSectionTagById} from '../../store/selectors/sections';

interface SectionCardProps {
  sectionId: string;
  /** Everything on it is ticked. */
  isComplete: boolean;
  children: ReactNode;
}

/** What an outlet has for the employee on one day. */
export const SectionCard = ({sectionId, isComplete, children}: SectionCardProps) => {
  // Looked up first, because the organisation's name below is selected by this id.
  const orgId = useTypedCachedSelector(sltOrgIdBySectionId, {sectionId});
  // The selector hooks in the props run on every render; an early return above them would change
  // the order of hooks.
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
 * Completion changes only the border's colour, so the card keeps its size.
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
