import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrentSection} from '@/store/sections/sectionSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

export interface SectionTagProps {
  /** By default it is the tag of the current section. */
  label?: string;
  /** A press lets the user switch to another section. */
  clickable?: boolean;
  withAllOption?: boolean;
  onChangeSection?: (sectionId: string) => void;
  isWifiPage?: boolean;
  rateLabel?: ReactNode;
}

/** The short code of an outlet. */
export const SectionTag = ({label, clickable, rateLabel, ...choice}: SectionTagProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const current = useTypedSelector(sltCurrentSection);
  const text = label || current.tag || '';
  const content = (
    <Text numberOfLines={1} style={[styles.text, text.length > 3 && styles.smallText]}>
      {text}
    </Text>
  );
  if (!clickable) {
    return (
      <View style={styles.tag}>
        {content}
        {rateLabel}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={`${t('Select Section')}: ${current.name}`}
      onPress={() => dispatch(showModalAction(ModalTypes.SWITCH_SECTION_MODAL, choice))}
      style={styles.control}
    >
      <View style={[styles.tag, styles.opening]}>
        {content}
        <Icon name="chevron-down" size={12} color={theme.color.gray3} />
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  control: {minHeight: 44, justifyContent: 'center'},
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 50,
    height: 25,
    paddingHorizontal: 4,
    marginHorizontal: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: theme.color.gray1,
    backgroundColor: theme.color.white,
  },
  opening: {gap: 2, paddingHorizontal: 6},
  text: {flexShrink: 1, fontSize: 13, lineHeight: 18, fontFamily: theme.fontFamily.semiBold, color: theme.color.gray1},
  smallText: {fontSize: 10},
});
