import type {TFunction} from 'i18next';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {combineReducers, legacy_createStore as createStore} from 'redux';
import {setSessionToken} from '../../auth/state/actions';
import {session} from '../../auth/state/session';
import {makeMomentTzConstructor} from '../../core/dates';
import {noop} from '../../core/values';
import {fetchDayOff, listDayOffTypes} from '../../leave/state/actions';
import {profile} from '../../profile/state/profile';
import {SLOT_STATUSES} from '../../store/constants';
import {entitiesReducer} from '../../store/entities';
import {DayOffApplicationStatus} from '../../store/enums';
import {userList} from '../../team/state/userList';
import {FlexStack} from '../FlexStack';
import {UserAvatar} from '../UserAvatar';
import {DayOffOverlay} from './DayOffOverlay';
import {OrgAvatar} from './OrgAvatar';
import {ShiftSlotAvatar} from './ShiftSlotAvatar';

const user = {uid: 'u1', firstName: 'Siti', lastName: 'Rahman'};
const slot = {timeStart: '2024-03-04T14:00:00Z', timeEnd: '2024-03-04T22:30:00Z'};
const dayOff = {userId: user.uid, date: '2024-03-04'};

/** A manager's store, with two half days of leave. */
const store = createStore(combineReducers({entities: entitiesReducer, profile, session, userList}));
store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'manager', data: ''}));
store.dispatch(listDayOffTypes.success({DayOffTypes: {al: {shortForm: 'AL'}, mc: {shortForm: 'MC'}}}));
store.dispatch(
  fetchDayOff.success({
    DayOffs: {
      afternoon: {...dayOff, id: 'afternoon', typeId: 'mc', dayType: 'HALFDAYPM'},
      morning: {...dayOff, id: 'morning', typeId: 'al', dayType: 'HALFDAY'},
    },
  }),
);
const Stored = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

export const avatarSpecimens = {
  DayOffOverlay: () => (
    <Stored>
      <FlexStack gap={16} style={{flexWrap: 'wrap'}}>
        {[...Object.values(DayOffApplicationStatus), ...Object.values(SLOT_STATUSES)].map(badgeStatus => (
          <DayOffOverlay
            key={badgeStatus}
            userId={user.uid}
            dateKey={dayOff.date}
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
