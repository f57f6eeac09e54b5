/*
 * Builds the three cards from which the user picks an attendance method. One factory turns a
 * description of a method into a component, and it runs once per method when the module loads. The
 * texts are therefore held as translation keys and looked up at render, when the language is
 * known. The cards don't remember a choice: the parent passes `isSelected` and reacts to
 * `onClick`.
 */
import type {TFunction} from 'i18next';
import type {ComponentType, ReactNode} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import type {PictureProps} from '@/common/pictures/drawing';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {AnyTime, SameShifts, VaryingShifts} from './weekPictures';

interface Method {
  title: string;
  /**
   * A function rather than a key, because the sentence has a bold part and needs `Trans` with the
   * `t` of the current render.
   */
  describe: (t: TFunction) => ReactNode;
  suitability: string;
  feature: string;
  picture: ComponentType<PictureProps>;
}
interface CardOptionProps {
  isSelected: boolean;
  onClick: () => void;
}

const {color, fontFamily, spacing} = theme;
/**
 * Evaluated while the module loads, before `styles` below is initialised, so its style can't come
 * from there.
 */
const strong = <Text style={{fontFamily: fontFamily.bold}} />;

/** Makes the card with which the user chooses one attendance method. */
const cardOption = ({title, describe, suitability, feature, picture: Picture}: Method) => {
  const CardOption = ({isSelected, onClick}: CardOptionProps) => {
    const {t} = useTranslation();
    // The card is one radio button to a screen reader, and the checkbox icon at the bottom only
    // repeats that state for the eye.
    return (
      <Touchable
        accessibilityRole="radio"
        accessibilityLabel={t(title)}
        aria-checked={isSelected}
        onPress={onClick}
        style={[styles.card, isSelected && styles.selected]}
      >
        <Typography.LabelL color={color.navy}>{t(title)}</Typography.LabelL>
        <Typography.BodyM>{describe(t)}</Typography.BodyM>
        <Typography.BodyS>{t(suitability)}</Typography.BodyS>
        <View style={styles.picture}>
          <Picture />
        </View>
        <View style={styles.feature}>
          <Icon name="check" size={18} color={color.turquoise} />
          <Typography.BodyS style={styles.featureText}>{t(feature)}</Typography.BodyS>
          <Icon
            name={isSelected ? 'check-square' : 'square'}
            size={24}
            color={isSelected ? color.turquoise : color.gray3}
          />
        </View>
      </Touchable>
    );
  };
  // Call the factory at module level only: inside a render it would give a new component type each
  // time, and React would remount the card.
  return CardOption;
};

export const ScheduleCardOption = cardOption({
  title: 'Schedule Shift',
  // The number in `components` must match the tag in the key: `<2>` is replaced by the element
  // under 2.
  describe: t => (
    <Trans
      t={t}
      i18nKey="Staff can be scheduled into <2>varying shifts</2> within and across days and weeks."
      components={{2: strong}}
    />
  ),
  suitability: 'Suitable for: F&B stores, Retail stores',
  feature: 'Track Lateness, Overtime and More',
  picture: VaryingShifts,
});
export const AutoAssignCardOption = cardOption({
  title: 'Fixed Time',
  describe: t => (
    <Trans t={t} i18nKey="Staff can be scheduled into the <2>same shift</2> every week." components={{2: strong}} />
  ),
  suitability: 'Suitable for: Office',
  feature: 'Track Lateness, Overtime and More',
  picture: SameShifts,
});
/**
 * The strings are looked up exactly as written, so the space at the end of `feature` is part of
 * its key.
 */
export const AutoApproveCardOption = cardOption({
  title: 'Flexi',
  describe: t => (
    <Trans t={t} i18nKey="Staff will be allowed to clock in and out <2>anytime</2>." components={{2: strong}} />
  ),
  suitability: 'Suitable for: Sales, Field Services',
  feature: 'Track Overtime and More ',
  picture: AnyTime,
});

/**
 * Both states have a border of the same width and differ only in its colour, so selecting a card
 * doesn't move the layout.
 */
const styles = StyleSheet.create({
  card: {gap: spacing.tiny, padding: spacing.small, borderWidth: 2, borderRadius: 10, borderColor: color.gray4},
  selected: {borderColor: '#50d9cd'},
  picture: {alignItems: 'center', paddingVertical: spacing.tiny},
  feature: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  featureText: {flex: 1},
});
