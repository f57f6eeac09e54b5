import {NavigationContainer, NavigationIndependentTree} from '@react-navigation/native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {combineReducers, legacy_createStore as createStore} from 'redux';
import {makeMomentTzConstructor} from '@/core/dates';
import {noop} from '@/core/values';
import type {ClockRecordType} from '@/model/clockRecord';
import {setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {breakInBreakOut, prepareCicoState} from '@/store/cico/actions';
import {cico} from '@/store/cico/cico';
import {entitiesReducer} from '@/store/entities';
import {profile} from '@/store/profile/profile';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchOrgRoles} from '@/store/team/actions';
import {userList} from '@/store/team/userList';
import {ClockCard, type ClockCardProps} from './ClockCard';
import {ClockRequestCard} from './ClockRequestCard';
import {DailyListFooter} from './DailyListFooter';
import {EmptyComponent, FlexiEmptyState} from './emptyStates';

/** Returns the time that is so many minutes from now. */
const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
const record = (recordType: ClockRecordType, minutes: number) => ({
  id: recordType,
  recordType,
  time: at(minutes),
  createdAt: at(minutes),
});

const store = createStore(combineReducers({cico, entities: entitiesReducer, profile, session, userList}));
store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'employee', data: ''}));
store.dispatch(
  fetchClockableShiftSlot.success({
    Section: {orchard: {id: 'orchard', name: 'Orchard', tag: 'ORC', organisationId: 'kopi'}},
    WorkMoreRequests: {more: {id: 'more', shiftRecordId: 'extended', status: 'PENDING', time: at(-5)}},
  }),
);
store.dispatch(fetchOrgRoles.success({Roles: {barista: {id: 'barista', name: 'Barista'}}}));
store.dispatch(prepareCicoState({cicoActionType: 'CLOCK_OUT', shiftSlotId: 'awaited'}));
store.dispatch(breakInBreakOut.request({cicoActionType: 'CLOCK_OUT', metadata: {}}));
const Stored = ({children}: PropsWithChildren) => (
  <Provider store={store}>
    <NavigationIndependentTree>
      <NavigationContainer>{children}</NavigationContainer>
    </NavigationIndependentTree>
  </Provider>
);

const card: ClockCardProps = {
  shift: {id: 'shift', name: 'Opening', breakTime: 60},
  shiftSlot: {id: 'slot', shiftId: 'shift', roleId: 'barista', timeStart: at(-5), timeEnd: at(475)},
  isLate: false,
  onClock: noop,
  onBreak: noop,
  orgId: 'kopi',
  orgName: 'Kopi Corner',
  currOrgId: 'kopi',
  changeOrg: noop,
  sectionId: 'orchard',
  sectionName: 'Orchard',
  sectionTag: 'ORC',
  enablePreventEarlyClockIn: true,
  earlyClockInLimit: 15,
  shouldShowShiftNotes: false,
};
const clockedIn = record('CLOCK_IN', -240);
const clockedOut = record('CLOCK_OUT', -2);
const request = {id: 'request', organisationId: 'kopi', sectionId: 'orchard', createdAt: at(-240)};
const requestCard = {onClock: noop, onBreak: noop, currOrgId: 'kopi', changeOrg: noop, shouldShowShiftNotes: true};

export const dailySpecimens = {
  ClockCard: () => (
    <Stored>
      <ClockCard {...card} />
      <ClockCard
        {...card}
        shiftSlot={{
          ...card.shiftSlot,
          timeStart: at(60),
          breakTimeStart: at(240),
          breakTimeEnd: at(300),
          note: 'Bring the keys. The new menu is at https://example.com/menu.',
        }}
      />
      <ClockCard {...card} clockInRecord={clockedIn} isLate shouldShowShiftNotes isAllowSubmitEAR />
      <ClockCard
        {...card}
        clockInRecord={clockedIn}
        clockedBreakDuration={50}
        breakTimeStart={makeMomentTzConstructor('Asia/Singapore')(at(-12))}
      />
      <ClockCard
        {...card}
        shiftSlot={{...card.shiftSlot, ShiftRecord: 'extended'}}
        clockInRecord={clockedIn}
        clockOutRecord={clockedOut}
        clockedBreakDuration={75}
      />
      <ClockCard
        {...card}
        shift={{...card.shift, attendanceMethod: 'AUTO_APPROVE'}}
        clockInRecord={{...clockedIn, time: null}}
        pendingEAR={{clockInTime: at(-230), clockOutTime: at(-5)}}
      />
      <ClockCard {...card} shiftSlot={{...card.shiftSlot, id: 'awaited'}} clockInRecord={clockedIn} />
    </Stored>
  ),
  ClockRequestCard: () => (
    <Stored>
      <ClockRequestCard
        {...requestCard}
        clockRequest={{...request, status: 'PENDING', ClockInRecord: {...clockedIn, createdBy: '', sectionId: ''}}}
      />
      <ClockRequestCard {...requestCard} clockRequest={{...request, status: 'REJECTED'}} />
    </Stored>
  ),
  DailyListFooter: () => (
    <Stored>
      <DailyListFooter />
    </Stored>
  ),
  EmptyDay: () => (
    <Stored>
      <EmptyComponent />
      <FlexiEmptyState />
    </Stored>
  ),
};
