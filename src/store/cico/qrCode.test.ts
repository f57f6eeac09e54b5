import {hideModalAction} from '@/store/app/modalActions';
import {showOrgDetails} from '@/store/profile/actions';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {openApp} from '@/testing/openApp';
import {prepareCicoState} from './actions';
import type {CicoActionType} from './cicoActionTypes';
import {checkQrCode} from './qrCode';

const openClock = (cicoActionType: CicoActionType, isCasual = false) => {
  const {dispatch, getState} = openApp({as: 'employee'});
  dispatch(fetchOwnOrgUserDetail.success({id: 'own', userId: 'me', isCasual}));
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
      const isProof = getState().cico.metadata.QR?.clientValidated === true;
      expect(getState().modal.type).toBe(isProof ? null : 'TEXT_MODAL');
      return isProof;
    },
    closeMessage: () => dispatch(hideModalAction()),
  };
};

test.each<[string, CicoActionType, boolean, string[], string[]]>([
  ['staff show where they are employed', 'CLOCK_IN', false, ['kopi', 'door'], ['cafe', 'Kopi', ' door', '']],
  ['casual staff where they are lent to', 'CLOCK_OUT', true, ['cafe', 'door'], ['kopi', 'bar']],
  ['also after a flexi shift', 'AUTO_APPROVED_CLOCK_OUT', true, ['cafe', 'door'], ['kopi', 'bar']],
  ['and to work more', 'WORK_MORE', true, ['cafe', 'door'], ['kopi', 'bar']],
  ['also at a break', 'START_BREAK', true, ['bar', 'door'], ['kopi', 'cafe']],
])('%s', (_name, action, isCasual, right, wrong) => {
  for (const text of right) expect([text, openClock(action, isCasual).scan(text)]).toEqual([text, true]);
  for (const text of wrong) expect([text, openClock(action, isCasual).scan(text)]).toEqual([text, false]);
});

test('while a message is open, scanned codes are ignored', () => {
  const {scan, closeMessage} = openClock('CLOCK_IN');
  scan('elsewhere');
  expect(scan('door')).toBe(false);
  closeMessage();
  expect(scan('door')).toBe(true);
});
