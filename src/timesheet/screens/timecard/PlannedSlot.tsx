import {StyleSheet} from 'react-native';
import {ShiftSlotAvatar} from '../../../common/avatars/ShiftSlotAvatar';
import {useNavigate} from '../../../common/hooks/navigation';
import {useStackScreen} from '../../../common/hooks/useStackScreen';
import {SpecialRateLabel, SpecialRateLabelName} from '../../../common/labels/rateLabels';
import {theme} from '../../../common/theme';
import {getTzDate, timeToFromDiffDisplay} from '../../../core/dates';
import {StoreFrontRoutes, TimesheetRoutes} from '../../../core/routes';
import {useTypedCachedSelector, useTypedSelector} from '../../../core/storeAccess';
import {sltWeekStatusFromDateKey} from '../../../schedule/state/weekSelectors';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {getSchedBreakMins, isAutoApproveShift} from '../../../store/selectors/shiftUtilities';
import {sltRoleById, sltUserByIdOrCurrUser} from '../../../team/state/selectors';
import type {Timecard} from './useTimecard';

const slotScreens = [TimesheetRoutes.SHIFTSLOT_DAYOFF_TAB, StoreFrontRoutes.SHIFTSLOT_DAYOFF_TAB];

/** Whose slot it is, and how it was planned. */
export const PlannedSlot = ({slot, shift, isPending}: Timecard) => {
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId: slot.userId ?? ''});
  const role = useTypedCachedSelector(sltRoleById, {roleId: slot.roleId ?? ''});
  const {id: shiftSlotId, shiftId, sectionId = '', timeStart = '', timeEnd = '', breakTimeStart, breakTimeEnd} = slot;
  const day = {sectionId, dateKey: getTzDate(timeStart, momenttz)};
  const status = useTypedCachedSelector(sltWeekStatusFromDateKey, day);
  const slotScreen = useStackScreen(slotScreens);
  const isScheduledBreak = Boolean(breakTimeStart && breakTimeEnd);
  return (
    <ShiftSlotAvatar
      isTimecard
      user={user}
      momenttz={momenttz}
      timeStart={timeStart}
      timeEnd={timeEnd}
      breakOverride={getSchedBreakMins(slot, shift)}
      isScheduledBreak={isScheduledBreak}
      scheduledBreakTime={
        isScheduledBreak ? timeToFromDiffDisplay(momenttz(breakTimeStart), momenttz(breakTimeEnd)) : undefined
      }
      roleName={role?.name}
      isAutoApprove={isAutoApproveShift(shift)}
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
