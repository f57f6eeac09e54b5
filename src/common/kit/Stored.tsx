import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {combineReducers, legacy_createStore as createStore} from 'redux';
import {setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {entitiesReducer} from '@/store/entities';
import {fetchDayOff, listDayOffTypes} from '@/store/leave/actions';
import {fetchOrgs} from '@/store/profile/actions';
import {profile} from '@/store/profile/profile';
import {fetchSpecialRateDatesFamily} from '@/store/schedule/actions';
import {fetchSections} from '@/store/sections/actions';
import {fetchOrgRoles, loadUsersFamily} from '@/store/team/actions';
import {userList} from '@/store/team/userList';

export const user = {uid: 'u1', firstName: 'Siti', lastName: 'Rahman'};
/** On this day, the person has two half days of leave, and the section has an event. */
export const day = '2024-03-04';
const dayOff = {userId: user.uid, date: day};

/** A store in which a manager is signed in. */
const store = createStore(combineReducers({entities: entitiesReducer, profile, session, userList}));
[
  setSessionToken({orgId: 'kopi', accessLevel: 'manager', data: ''}),
  fetchOrgs.success({kopi: {id: 'kopi', name: 'Kopi Corner'}}),
  fetchSections.success({Sections: {orchard: {id: 'orchard', name: 'Orchard', tag: 'ORC'}}}),
  loadUsersFamily.success({u1: user}),
  fetchOrgRoles.success({Roles: {barista: {id: 'barista', name: 'Barista'}}}),
  fetchSpecialRateDatesFamily.success({
    weeklyRateDays: {sunday: {day: 'Sun', SectionWeekends: [{sectionId: 'orchard'}]}},
    oneOffRateDates: {event: {date: day, SectionEvents: [{sectionId: 'orchard'}]}},
  }),
  listDayOffTypes.success({DayOffTypes: {al: {shortForm: 'AL'}, mc: {shortForm: 'MC'}}}),
  fetchDayOff.success({
    DayOffs: {
      afternoon: {...dayOff, id: 'afternoon', typeId: 'mc', dayType: 'HALFDAYPM'},
      morning: {...dayOff, id: 'morning', typeId: 'al', dayType: 'HALFDAY'},
    },
  }),
].forEach(action => store.dispatch(action));

/** Puts the store around components that read from it. */
export const Stored = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
