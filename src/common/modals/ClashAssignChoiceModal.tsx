import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {dayDateDisplayNoYear, momentFromDateKey, timeToFromDiffDisplay} from '@/core/dates';
import {by} from '@/core/values';
import {sltDayOffTypeShortFormFromId} from '@/store/leave/dayOffSelectors';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {ClashingItems} from '@/store/schedule/shifts/shiftSlotClash';
import {sltSectionTagById} from '@/store/sections/sectionSelectors';
import {getFirstNameFromId} from '@/store/team/selectors';
import {RoundedButton, type ButtonStatus} from '../buttons/RoundedButton';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {GenericModal} from './GenericModal';
import {modalStyles} from './modalStyles';

export interface Clash {
  userId: string;
  /** The shifts and leave that the person already has at that time. */
  clashingItems?: ClashingItems;
  closeModal: () => void;
}

interface Choice {
  text: string;
  onPress: () => void;
  status?: ButtonStatus;
  isWarning?: boolean;
}

/** Opens when a person is already busy at the time of a new shift or leave. It says with what, and what can be done. */
export const ClashAssignChoiceModal = ({
  choices,
  bottomText,
  closeModal,
  ...clash
}: Clash & {choices: readonly Choice[]; bottomText: string}) => {
  const {t} = useTranslation();
  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Hold up!')}>
      <ClashText {...clash} />
      <Text style={[modalStyles.text, styles.question]}>{bottomText}</Text>
      {choices.map(({text, status, isWarning, onPress}) => (
        <RoundedButton
          key={text}
          long
          text={text}
          status={status}
          onPress={() => {
            onPress();
            closeModal();
          }}
          style={[styles.choice, isWarning && styles.warning]}
          fontStyle={isWarning && styles.warningText}
        />
      ))}
    </GenericModal>
  );
};

/** Shows a shift like "Tue, 04 Jun Morning [MAIN]". */
const SlotLine = ({slot}: {slot: NonNullable<ClashingItems['clashingShiftSlots']>[number]}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const tag = useTypedCachedSelector(sltSectionTagById, {sectionId: slot.sectionId ?? ''});
  const start = momenttz(slot.timeStart);
  const name = slot.Shift?.name || timeToFromDiffDisplay(start, momenttz(slot.timeEnd));
  return <Text style={styles.line}>{`${dayDateDisplayNoYear(start)} ${name}${tag && ` [${tag}]`}`}</Text>;
};

/** Shows leave like "Mon, 03 Jun - AL (Full Day)". */
const DayOffLine = ({dayOff}: {dayOff: NonNullable<ClashingItems['clashingDayOffs']>[number]}) => {
  const {t} = useTranslation();
  const shortForm = useTypedCachedSelector(sltDayOffTypeShortFormFromId, dayOff);
  const date = dayDateDisplayNoYear(momentFromDateKey(dayOff.date));
  return <Text style={styles.line}>{`${date} - ${shortForm} (${t(DayTypeLabel[dayOff.dayType])})`}</Text>;
};

const ClashText = ({
  userId,
  clashingItems: {clashingDayOffs = [], clashingShiftSlots = []} = {},
}: Omit<Clash, 'closeModal'>) => {
  const {t} = useTranslation();
  const name = useTypedCachedSelector(getFirstNameFromId, {userId});
  const [isOnLeave, isAtWork] = [clashingDayOffs.length > 0, clashingShiftSlots.length > 0];
  if (!isOnLeave && !isAtWork) return null;
  return (
    <>
      <Text style={modalStyles.text}>
        <Text style={styles.name}>{name}</Text>
        {` ${isOnLeave ? t('is on') : t('has clashing shifts:')}`}
      </Text>
      {[...clashingDayOffs].sort(by(({date}) => date)).map(dayOff => (
        <DayOffLine key={dayOff.id} dayOff={dayOff} />
      ))}
      {isOnLeave && isAtWork && <Text style={[modalStyles.text, styles.between]}>{t('and has clashing shifts:')}</Text>}
      {[...clashingShiftSlots].sort(by(({timeStart}) => Date.parse(timeStart ?? ''))).map(slot => (
        <SlotLine key={slot.id} slot={slot} />
      ))}
    </>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  name: {fontFamily: fontFamily.bold, color: color.navy},
  line: {textAlign: 'center', fontSize: fontSizes.base, lineHeight: 22},
  between: {marginTop: spacing.mini},
  question: {marginTop: spacing.mini},
  choice: {marginBottom: spacing.mini},
  warning: {backgroundColor: color.yellow, borderColor: color.yellow},
  warningText: {color: color.navy},
});
