import i18n from '@/core/i18n';
import {notify} from '@/core/notify';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getModalType} from '@/store/app/selectors';
import {sltCurrOrgId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {sltIsCasualInProviderOrg} from '@/store/team/selectors';
import {sltShiftRecordById} from '@/store/timesheet/timecard/shiftRecordSelectors';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {isSchedBreakRecord} from './cicoActionTypes';
import {sltCicoState} from './cicoSelectors';
import {trackCicoStep} from './cicoTracking';
import {ClockError} from './clockErrors';
import {handOverProof} from './handOverProof';

/**
 * Returns the organisation that the user works for. For casual staff, who are lent out, it is the one of the shift. Only
 * breaks are taken on its record, and work outside the schedule has neither.
 */
const organisationOfWork = (state: RootState) => {
  const {actionType, shiftSlotId, shiftRecordId} = sltCicoState(state);
  const shift = isSchedBreakRecord(actionType)
    ? sltShiftRecordById(state, {shiftRecordId: shiftRecordId ?? ''})
    : sltShiftSlotById(state, {shiftSlotId: shiftSlotId ?? ''});
  return (sltIsCasualInProviderOrg(state) && shift.organisationId) || sltCurrOrgId(state);
};

/**
 * Returns the text of a code as reports may hold it. A code from elsewhere may contain a password or a sign-in link, so
 * only a text that looks like an id is named.
 */
export const reportableCode = (text: string) => (/^[\w-]{0,40}$/.test(text) ? text : 'a text that is no id');

const wrongCodeError = (text: string, expected: readonly (string | undefined)[]) =>
  new ClockError(
    `ClockWrongQRCodeError: expected one of ${expected.join()} but got \n        ${reportableCode(text)} instead`,
    'ClockWrongQRCodeError',
    i18n.t('Wrong QR Code'),
    i18n.t(
      "This doesn't look like the right QR Code, please scan the Rostiva QR code of your organisation!\n\nMake sure the QR Code is well lit and hold your phone steady.",
    ),
  );

/**
 * Checks a code that the camera has read. The right one, which hangs at the outlet, holds the id of the organisation or
 * of the outlet. For any other code it returns false, and a message tells the user. While a message covers the camera,
 * codes are ignored.
 */
export const checkQrCode = (text: string, sectionId: string) => (dispatch: Dispatch, getState: GetState) => {
  const state = getState();
  if (getModalType(state)) return true;
  const expected = [organisationOfWork(state), sectionId];
  if (text && expected.includes(text)) {
    dispatch(handOverProof({QR: {clientValidated: true}}, CICO_EVENTS.QR_SCAN_SUCCESSFUL));
    return true;
  }
  const error = wrongCodeError(text, expected);
  notify(error, {errorClass: error.className});
  dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: error.displayTitle, subtitle: error.displayMsg}));
  dispatch(trackCicoStep(CICO_EVENTS.QR_ERROR, {error}));
  return false;
};
