import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {StoredSlotAvatar} from '@/common/avatars/StoredSlotAvatar';
import {useNavigate} from '@/common/hooks/navigation';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SpecialRateLabel, SpecialRateLabelName} from '@/common/labels/rateLabels';
import {theme} from '@/common/theme';
import {getTzDate} from '@/core/dates';
import {WEEK_STATUS} from '@/model/week';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {fetchWeekAt} from '@/store/schedule/weeks/weekOperations';
import {sltWeekFromId} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltRoleById} from '@/store/team/selectors';
import type {Timecard} from './useTimecard';

/** Tells whether the shift's week is published. Until that is known it counts as such: a change is better confirmed. */
const useWeekStatus = ({slot: {sectionId, timeStart}, shift: {weekId = ''}, isManager}: Timecard) => {
  const dispatch = useDispatch<Dispatch>();
  const {status} = useTypedSelector(state => sltWeekFromId(state, {weekId}));
  const isMissing = isManager && !status;
  useEffect(() => {
    if (isMissing && sectionId && timeStart) void dispatch(fetchWeekAt(sectionId, timeStart));
  }, [dispatch, isMissing, sectionId, timeStart]);
  return status ?? WEEK_STATUS.PUBLISHED;
};

/** Shows whose slot it is, and its planned times. */
export const PlannedSlot = (timecard: Timecard) => {
  const {slot, shift, isPending} = timecard;
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const role = useTypedCachedSelector(sltRoleById, {roleId: slot.roleId ?? ''});
  const {id: shiftSlotId = '', shiftId = '', sectionId = '', timeStart = ''} = slot;
  const day = {sectionId, dateKey: getTzDate(timeStart, momenttz)};
  const status = useWeekStatus(timecard);
  const slotScreen = useStackScreen(SharedRoutes.SHIFTSLOT_DAYOFF_TAB);
  return (
    <StoredSlotAvatar
      isTimecard
      slot={slot}
      shift={shift}
      roleName={role?.name}
      label={
        <>
          <SpecialRateLabel isShortForm {...day} />
          <SpecialRateLabelName textStyle={styles.rate} {...day} />
        </>
      }
      onEditScheduleTime={
        slotScreen && !isPending ? () => navigate(slotScreen, {shiftId, shiftSlotId, status}) : undefined
      }
    />
  );
};

const styles = StyleSheet.create({
  rate: {fontFamily: theme.fontFamily.semiBold, color: theme.color.gray1},
});
