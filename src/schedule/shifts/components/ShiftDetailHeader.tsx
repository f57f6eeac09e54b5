import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {BaseHeader} from '@/common/header/BaseHeader';
import {HeaderTextButton} from '@/common/header/HeaderTextButton';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ScheduledBreakDisplay} from '@/common/info/ScheduledBreakDisplay';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayLongDateSlashDisplay, timeToFromDiffDisplay} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltShiftBasedWorkerEnabled} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {fetchShiftCategories} from '@/store/schedule/actions';
import {sltShiftWEntitiesFromPropsOrNavProps} from '@/store/schedule/assigning/shiftCarousel';
import {sltShiftCategoryById} from '@/store/schedule/shifts/shiftCategorySelectors';
import type {ShiftWithEntities} from '@/store/schedule/shifts/shiftSelectors';
import {shiftPeopleCounter} from '@/store/schedule/shifts/slotsByRole';
import {getWeekColors} from '../../weeks/components/weekColors';

const EditButton = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {shift: opened} = useScreenParams(ScheduleRoutes.SHIFTDETAIL);
  const shift = useTypedCachedSelector(sltShiftWEntitiesFromPropsOrNavProps, {shiftId: opened.id});
  return (
    shift && <HeaderTextButton title={t('Edit')} onPress={() => navigate(ScheduleRoutes.EDIT_SHIFT_FORM, {shift})} />
  );
};

/** The header of a shift: its day, its details, and the button that asks staff to take it. */
export const ShiftDetailHeader = () => {
  const {shift, status} = useScreenParams(ScheduleRoutes.SHIFTDETAIL);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {accentColor} = getWeekColors(status);
  return (
    <BaseHeader
      backButtonPresent
      title={dayLongDateSlashDisplay(momenttz(shift.timeStart))}
      headerRight={<EditButton />}
      toolBarMenuOverride={() => <ShiftDetailHeaderOverride />}
      style={{backgroundColor: accentColor, borderBottomColor: accentColor}}
    />
  );
};

const ShiftDetailHeaderOverride = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {
    shift: {id: shiftId},
    status,
  } = useScreenParams(ScheduleRoutes.SHIFTDETAIL);
  const {accentColor, inkColor} = getWeekColors(status);
  const shift = useTypedCachedSelector(sltShiftWEntitiesFromPropsOrNavProps, {shiftId});
  if (!shift) return null;
  return (
    <View style={styles.block}>
      <ShiftInfo shift={shift} />
      <RoundedButton
        text={t('Request')}
        onPress={() => navigate(ScheduleRoutes.ALERT_PICKER, {shift})}
        style={[styles.request, {backgroundColor: accentColor, borderColor: accentColor}]}
        fontStyle={[styles.requestText, {color: inkColor}]}
      />
    </View>
  );
};

/** Returns two lines. Organisations that plan by category see the shift's name first, others its hours. */
const useLabels = ({timeStart, timeEnd, name, shiftCategoryId}: ShiftWithEntities) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isByCategory = useTypedSelector(sltShiftBasedWorkerEnabled);
  const category = useTypedCachedSelector(sltShiftCategoryById, {shiftCategoryId: shiftCategoryId ?? ''});
  useEffect(() => {
    if (isByCategory) dispatch(fetchShiftCategories.request());
  }, [dispatch, isByCategory]);

  const times = timeToFromDiffDisplay(momenttz(timeStart), momenttz(timeEnd));
  if (!isByCategory) return [times, name ? t('Name: {{shiftName}}', {shiftName: name}) : ''];
  const label = category ? category.name : name;
  return label ? [label, times] : [times, ''];
};

const ShiftInfo = ({shift}: {shift: ShiftWithEntities}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [upperLabel, lowerLabel] = useLabels(shift);
  const {breakTime, breakTimeStart, breakTimeEnd} = shift;
  return (
    <View>
      <View style={styles.top}>
        <Text style={[styles.upper, styles.label]}>{upperLabel}</Text>
        <Text style={styles.upper}>{shiftPeopleCounter(shift.ShiftSlots)}</Text>
      </View>
      {lowerLabel ? <Text style={styles.lower}>{lowerLabel}</Text> : null}
      <ScheduledBreakDisplay
        breakDuration={breakTime}
        {...{breakTimeStart, breakTimeEnd, momenttz}}
        defaultColor={theme.color.gray1}
      />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  block: {gap: spacing.mini, paddingVertical: spacing.mini, paddingHorizontal: spacing.small},
  request: {width: '100%'},
  requestText: {fontFamily: fontFamily.medium, fontSize: fontSizes.kilo},
  top: {flexDirection: 'row', justifyContent: 'space-between', gap: spacing.tiny},
  upper: {fontFamily: fontFamily.bold, fontSize: fontSizes.mega, color: color.navy},
  label: {flexShrink: 1},
  lower: {fontSize: fontSizes.kilo},
});
