import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {clockRecordsSchema} from '@/model/clockRecord';
import {clockRequestsSchema} from '@/model/clockRequest';
import {shiftRecordSchema} from '@/model/shiftRecord';
import {shiftSlotSchema} from '@/model/shiftSlot';
import type {ClockRequestMeta, ClockRequestPayload} from './actions';
import {isBreakRecord, isSchedBreakRecord, type CicoActionType} from './cicoActionTypes';

type Target = (request: ClockRequestPayload) => object;
const slot: Target = ({shiftSlotId}) => ({shiftSlotId});
const section: Target = ({sectionId}) => ({sectionId});
const clockRequest: Target = ({clockRequestId}) => ({clockRequestId});
const shiftRecord: Target = ({shiftRecordId}) => ({shiftRecordId});

/** The fields that tell the service what each clock action is about. */
const targets: Record<CicoActionType, Target> = {
  CLOCK_IN: slot,
  CLOCK_OUT: slot,
  AUTO_APPROVED_CLOCK_OUT: slot,
  WORK_MORE: ({shiftSlotId, reason = null, shouldCreateAutoWorkMoreClockRecord = false}) => ({
    shiftSlotId,
    reason,
    shouldCreateAutoWorkMoreClockRecord,
  }),
  START_BREAK: shiftRecord,
  END_BREAK: shiftRecord,
  CLOCK_IN_REQUEST: section,
  AUTO_APPROVED_CLOCK_IN: section,
  CLOCK_OUT_REQUEST: clockRequest,
  UNSCHEDULED_START_BREAK: clockRequest,
  UNSCHEDULED_END_BREAK: clockRequest,
};

interface ClockAnswer {
  time?: string;
  ShiftSlot?: object;
  ClockInRecord?: object;
  ClockOutRecord?: object;
}

const entitiesOf = (answer: ClockAnswer) => {
  const {ShiftSlot, ClockInRecord, ClockOutRecord} = answer;
  const record = answer.time ? answer : {...(ClockOutRecord ?? ClockInRecord), ShiftSlot};
  return {...normalise(record, clockRecordsSchema), ...(ShiftSlot && normalise(ShiftSlot, shiftSlotSchema))};
};

export const cicoApi = {
  /** Sends one clock action with its proofs. */
  cico: async (request: ClockRequestPayload, {requestId, trackingMetadata}: ClockRequestMeta) => {
    const {cicoActionType: type, metadata} = request;
    const {clientValidated: _onlyForTheApp, ...proofs} = Object.assign({}, ...Object.values(metadata)) as {
      clientValidated?: boolean;
    };
    const {data} = await api.post<ClockAnswer>('/cico', {
      ...targets[type](request),
      type,
      ...proofs,
      trackingMetadata: {requestId, navigation: {}, trackingMetadata},
    });
    if (!isBreakRecord(type)) return entitiesOf(data);
    return normalise(data, isSchedBreakRecord(type) ? shiftRecordSchema : clockRequestsSchema);
  },
  notifySpoofing: async ({sectionId, shiftSlotId}: {sectionId?: string | null; shiftSlotId?: string | null}) => {
    await api.post('/cico/notify-spoofing', {
      sectionId: sectionId || undefined,
      shiftSlotId: shiftSlotId || undefined,
    });
  },
};
