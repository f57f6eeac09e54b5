import {memo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {DayOffOverlay} from '@/common/avatars/DayOffOverlay';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {ClockStatus} from '@/common/clockRequests/ClockStatus';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BaseWorkListItem} from '@/common/info/BaseWorkListItem';
import {BreakTime} from '@/common/info/BreakTime';
import {AVATAR_SMALL} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {timeToFromDiffDisplay} from '@/core/dates';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {StoreFrontRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getSlotBreakTime} from '@/store/schedule/shifts/scheduledBreaks';
import {getShiftByShiftId, isAutoApproveShift} from '@/store/schedule/shifts/shiftSelectors';
import type {FilledSlot} from '@/store/storefront/daySelectors';
import {getOrgUserName, sltTalvioOrgUserDetailByUserId} from '@/store/team/casualSelectors';
import {getFirstNameFromId} from '@/store/team/selectors';
import {getSRecClockRecBySRoleId} from '@/store/timesheet/timecard/shiftRecordSelectors';

interface ClockUserTextProps {
  userName: string;
  /** The person has seen the shift. */
  read: boolean;
  /** The times of the shift. Empty in a section whose staff clock in without one. */
  time: string;
  /** Empty without a scheduled break. */
  scheduledBreakTime: string;
}
const ClockUserText = ({userName, read, time, scheduledBreakTime}: ClockUserTextProps) => {
  const {t} = useTranslation();
  return (
    <View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
        {read && <Icon name="check" size={12} color={theme.color.turquoise} accessibilityLabel={t('Confirmed')} />}
      </View>
      {time ? <Text style={styles.time}>{time}</Text> : null}
      {scheduledBreakTime ? <BreakTime text={scheduledBreakTime} /> : null}
    </View>
  );
};

/** One person's shift: the planned times beside the clocked ones. For managers it opens the timecard. */
export const FilledSlotRow = memo(function FilledSlotRow({shiftSlot}: {shiftSlot: FilledSlot}) {
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {id: shiftSlotId, timeStart, timeEnd, read, breakOverride, breakTimeStart, breakTimeEnd} = shiftSlot;
  const userId = shiftSlot.userId ?? '';
  const shiftDetails = useTypedCachedSelector(getShiftByShiftId, {shiftId: shiftSlot.shiftId});
  const firstName = useTypedCachedSelector(getFirstNameFromId, {userId});
  const casual = useTypedCachedSelector(sltTalvioOrgUserDetailByUserId, {userId});
  const shiftRecord = useTypedCachedSelector(getSRecClockRecBySRoleId, {shiftSlotId});
  const mayOpen = useTypedSelector(sltIsManagerOrOwner) && !casual;
  const range = (start?: string | null, end?: string | null) =>
    start && end ? timeToFromDiffDisplay(momenttz(start), momenttz(end)) : '';
  return (
    <BaseWorkListItem
      onClick={mayOpen ? () => navigate(StoreFrontRoutes.OVERRIDE, {name: firstName, shiftSlotId}) : undefined}
      leftCorner={
        <DayOffOverlay showMultipleDayOffs userId={userId} shiftStart={shiftDetails.timeStart} size={AVATAR_SMALL}>
          <UserIdAvatar userId={userId} size={AVATAR_SMALL} />
        </DayOffOverlay>
      }
      left={
        <ClockUserText
          userName={casual ? getOrgUserName(casual) : firstName}
          read={Boolean(read)}
          time={isAutoApproveShift(shiftDetails) ? '' : range(timeStart, timeEnd)}
          scheduledBreakTime={range(breakTimeStart, breakTimeEnd)}
        />
      }
      right={
        shiftRecord && (
          <ClockStatus
            shiftRecord={shiftRecord}
            clockIn={shiftRecord.ClockInRecord}
            clockOut={shiftRecord.ClockOutRecord}
            scheduledBreakDuration={getSlotBreakTime(shiftDetails.breakTime, breakOverride)}
          />
        )
      }
    />
  );
});

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  name: {flexShrink: 1, fontFamily: fontFamily.semiBold},
  time: {fontSize: fontSizes.nano, color: color.gray1},
});
