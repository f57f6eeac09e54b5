import {applyMiddleware, combineReducers, legacy_createStore as createStore} from 'redux';
import {thunk} from 'redux-thunk';
import {device} from '@/store/app/device';
import {modal} from '@/store/app/modal';
import {hideModalAction} from '@/store/app/modalActions';
import {setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {entitiesReducer} from '@/store/entities';
import {showOrgDetails} from '@/store/profile/actions';
import {profile} from '@/store/profile/profile';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import type {Dispatch} from '@/store/storeAccess';
import {criticalFlowTrackingsReducer} from '@/store/tracking/criticalFlowTrackings';
import {prepareCicoState} from './actions';
import type {CicoActionType} from './actionTypes';
import {cico} from './cico';
import {checkQrCode} from './qrCode';

const openStore = (cicoActionType: CicoActionType, own: {isCasual?: boolean} = {}) => {
  const store = createStore(
    combineReducers({
      cico,
      criticalFlowTrackings: criticalFlowTrackingsReducer,
      device,
      entities: entitiesReducer,
      modal,
      profile,
      session,
    }),
    {entities: {orgUserDetails: {list: {}, own}}} as never,
    applyMiddleware(thunk),
  );
  const dispatch = store.dispatch as Dispatch;
  dispatch(setSessionToken({orgId: 'agency', accessLevel: 'employee', data: ''}));
  dispatch(showOrgDetails.success({id: 'd', isTalvioProvider: true} as never));
  dispatch(
    fetchClockableShiftSlot.success({
      ShiftSlots: {slot: {id: 'slot', organisationId: 'cafe'}},
      ShiftRecords: {record: {id: 'record', organisationId: 'bar'}},
    }),
  );
  dispatch(prepareCicoState({cicoActionType, sectionId: 'door', shiftSlotId: 'slot', shiftRecordId: 'record'}));
  return {
    /** Whether the code counts as a proof. */
    scan: (text: string) => {
      dispatch(checkQrCode(text, 'door'));
      const isProof = store.getState().cico.metadata.QR?.clientValidated === true;
      expect(store.getState().modal.type).toBe(isProof ? null : 'TEXT_MODAL');
      return isProof;
    },
    closeMessage: () => dispatch(hideModalAction()),
  };
};

test.each<[string, CicoActionType, boolean, string[], string[]]>([
  ['staff show where they are employed', 'CLOCK_IN', false, ['agency', 'door'], ['cafe', 'Agency', ' door', '']],
  ['casual staff where they are lent to', 'CLOCK_OUT', true, ['cafe', 'door'], ['agency', 'bar']],
  ['also at a break', 'START_BREAK', true, ['bar', 'door'], ['agency', 'cafe']],
])('%s', (_name, action, isCasual, right, wrong) => {
  for (const text of right) expect([text, openStore(action, {isCasual}).scan(text)]).toEqual([text, true]);
  for (const text of wrong) expect([text, openStore(action, {isCasual}).scan(text)]).toEqual([text, false]);
});

test('under an open message no code counts', () => {
  const {scan, closeMessage} = openStore('CLOCK_IN');
  scan('elsewhere');
  expect(scan('door')).toBe(false);
  closeMessage();
  expect(scan('door')).toBe(true);
});
