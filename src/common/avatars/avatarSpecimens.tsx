import type {TFunction} from 'i18next';
import {makeMomentTzConstructor} from '@/core/dates';
import {noop} from '@/core/values';
import {DayOffApplicationStatus} from '@/model/leave';
import {SLOT_STATUSES} from '@/model/shiftSlot';
import {FlexStack} from '../FlexStack';
import {day, Stored, user} from '../kit/Stored';
import {ApprovalGroupAvatar} from './ApprovalGroupAvatar';
import {DayOffOverlay} from './DayOffOverlay';
import {OrgAvatar} from './OrgAvatar';
import {ShiftSlotAvatar} from './ShiftSlotAvatar';
import {UserAvatar} from './UserAvatar';

const slot = {timeStart: '2024-03-04T14:00:00Z', timeEnd: '2024-03-04T22:30:00Z'};

export const avatarSpecimens = {
  ApprovalGroupAvatar: () => (
    <Stored>
      <FlexStack gap={16}>
        <ApprovalGroupAvatar />
        <ApprovalGroupAvatar approverId={user.uid} />
        <ApprovalGroupAvatar approverId={user.uid} approved />
        <ApprovalGroupAvatar approverId={user.uid} rejected />
      </FlexStack>
    </Stored>
  ),
  DayOffOverlay: () => (
    <Stored>
      <FlexStack gap={16} style={{flexWrap: 'wrap'}}>
        {[...Object.values(DayOffApplicationStatus), ...Object.values(SLOT_STATUSES)].map(badgeStatus => (
          <DayOffOverlay
            key={badgeStatus}
            userId={user.uid}
            dateKey={day}
            size={50}
            badgeStatus={badgeStatus}
            shiftSlot={slot}
          >
            <UserAvatar user={user} size={50} />
          </DayOffOverlay>
        ))}
      </FlexStack>
    </Stored>
  ),
  OrgAvatar: () => (
    <Stored>
      <OrgAvatar orgId="kopi" />
      <OrgAvatar orgId="unknown" />
    </Stored>
  ),
  ShiftSlotAvatar: ({t}: {t: TFunction}) => {
    const props = {user, momenttz: makeMomentTzConstructor('Asia/Singapore'), ...slot};
    return (
      <Stored>
        <ShiftSlotAvatar
          {...props}
          isTimecard
          isScheduledBreak
          breakOverride={60}
          scheduledBreakTime="02:00 - 03:00(+1)"
          roleName={t('Select Staff to Assign')}
          onEditScheduleTime={noop}
        />
        <ShiftSlotAvatar {...props} isAutoApprove />
      </Stored>
    );
  },
};
