import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {SpecialRateLabel} from '@/common/labels/rateLabels';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {
  checkIsLockedUtc,
  dayOfDateDisplay,
  dayShortDisplay,
  getTzDate,
  longDayLongDateDisplayNoYear,
  momentFromDateKey,
  monthShortDisplay,
  type DateKey,
} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltTimesheetLockDate} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltNotesByDate} from '@/store/schedule/grid/weekNotes';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {sltIsOneOffRateDate, sltIsWeeklyRateDay} from '@/store/timesheet/specialRateSelectors';

/** Marks a day that has a note. */
const NoteLabel = () => (
  <View style={styles.note}>
    <Icon name="file-text" size={12} color={theme.color.gray1} />
  </View>
);

/** The day above a column of the week grid. When it has a note or a special rate, a tap opens the details. */
export const ScheduleDay = ({dateKey}: {dateKey: DateKey}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const lockDate = useTypedSelector(sltTimesheetLockDate);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const hasNote = useTypedSelector(state => Boolean(sltNotesByDate(state)[dateKey]));
  const day = {dateKey, sectionId};
  const hasRate = useTypedSelector(state => sltIsOneOffRateDate(state, day) || sltIsWeeklyRateDay(state, day));

  const date = momentFromDateKey(dateKey);
  const isLocked = Boolean(lockDate) && checkIsLockedUtc(getTzDate(lockDate, momenttz), dateKey);
  const ink = isLocked && styles.locked;
  return (
    <Touchable
      accessibilityLabel={longDayLongDateDisplayNoYear(date)}
      accessibilityHint={hasRate || hasNote ? t('View Event') : undefined}
      disabled={!hasRate && !hasNote}
      onPress={() => navigate(ScheduleRoutes.EVENTVIEW, {dateKey})}
      style={styles.day}
    >
      <Text style={[styles.small, ink]}>{dayShortDisplay(date)}</Text>
      <Text style={[styles.number, ink]}>{dayOfDateDisplay(date)}</Text>
      <Text style={[styles.small, ink]}>{monthShortDisplay(date)}</Text>
      {hasRate ? <SpecialRateLabel isShortForm {...day} /> : hasNote && <NoteLabel />}
    </Touchable>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  day: {alignItems: 'center', gap: 2, minHeight: 84, paddingVertical: spacing.micro},
  small: {fontSize: fontSizes.milli, lineHeight: 16, color: color.gray1},
  number: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.mega, lineHeight: 24},
  locked: {color: color.gray3},
  note: {
    width: 25,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: color.gray4,
  },
});
