import {StyleSheet} from 'react-native';
import {StoredSlotAvatar} from '@/common/avatars/StoredSlotAvatar';
import {useNavigate} from '@/common/hooks/navigation';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SpecialRateLabel, SpecialRateLabelName} from '@/common/labels/rateLabels';
import {theme} from '@/common/theme';
import {getTzDate} from '@/core/dates';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltWeekStatusFromDateKey} from '@/store/schedule/weeks/weekSelectors';
import {sltRoleById} from '@/store/team/selectors';
import type {Timecard} from './useTimecard';

/** Shows whose slot it is, and its planned times. */
export const PlannedSlot = ({slot, shift, isPending}: Timecard) => {
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const role = useTypedCachedSelector(sltRoleById, {roleId: slot.roleId ?? ''});
  const {id: shiftSlotId = '', shiftId = '', sectionId = '', timeStart = ''} = slot;
  const day = {sectionId, dateKey: getTzDate(timeStart, momenttz)};
  const status = useTypedCachedSelector(sltWeekStatusFromDateKey, day);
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
