import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {CheckBox} from '@/common/forms/CheckBox';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getWeekRangeString, type DateKey} from '@/core/dates';
import type {Week} from '@/model/week';
import type {WeekCreation} from '@/store/schedule/actions';
import {wrapBetweenDays} from './wrapBetweenDays';

interface CopyShiftsModalProps {
  closeModal: () => void;
  /** The Monday of the new week. */
  start: DateKey;
  /** An empty record when there is none to copy. */
  cloneWeek: Partial<Week>;
  buttonPress: (cloneWeekId: string, staff: WeekCreation['cloneAssignedSlotSetting']) => void;
}

const rangeOf = (weekStart: DateKey) => wrapBetweenDays(getWeekRangeString(weekStart).toUpperCase());

/** Asks whether the full-timers keep their shifts in the copy of a week. */
export const CopyShiftsModal = ({closeModal, start, cloneWeek, buttonPress}: CopyShiftsModalProps) => {
  const {t} = useTranslation();
  const [withFullTimers, setWithFullTimers] = useState(false);
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Copy Shift from')}
      buttonText={t('Copy')}
      buttonPress={() => buttonPress(cloneWeek.id ?? '', withFullTimers ? 'FULLTIME_ONLY' : 'NONE')}
    >
      <Text style={styles.weeks}>
        {cloneWeek.start ? rangeOf(cloneWeek.start) : '-'}
        <Text style={styles.to}>{`  ${t('to')}  `}</Text>
        {rangeOf(start)}
      </Text>
      <BaseTipCard type={TipCardType.INFO} text={t('Copying shift to week with shift overwrites it.')} />
      <Text style={styles.heading}>{t('People to copy')}</Text>
      <CheckBox label={t('Full Timers')} checked={withFullTimers} onPress={setWithFullTimers} style={styles.row} />
      <Text style={styles.note}>{t('Full timers on leave or on off would not be copied')}</Text>
    </GenericModal>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  weeks: {marginBottom: spacing.mini, textAlign: 'center', fontFamily: fontFamily.bold, color: color.yellow},
  to: {color: color.black, fontFamily: fontFamily.medium},
  heading: {marginTop: spacing.tiny, fontFamily: fontFamily.semiBold},
  row: {flexDirection: 'row-reverse', justifyContent: 'space-between'},
  note: {fontSize: fontSizes.milli, color: color.gray1},
});
