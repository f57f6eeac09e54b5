import type {TimeclockMethod} from '@/model/section';
import type {CicoTarget, ClockMetadata, ClockRequestPayload} from '@/store/cico/actions';
import type {CicoActionType} from '@/store/cico/cicoActionTypes';
import type {StoredSection} from '../demo/organisations';
import {Refusal, type Call} from '../resource';

type Proofs = Required<ClockMetadata>;
/** What the app sends with a clock action: the record that it is for, and the proofs. */
export interface ClockAction
  extends
    Omit<CicoTarget, 'cicoActionType'>,
    Pick<ClockRequestPayload, 'reason' | 'shouldCreateAutoWorkMoreClockRecord'>,
    Partial<Proofs['GPS'] & Proofs['WIFI'] & Proofs['PHOTO']> {
  type: CicoActionType;
}

const refuse = (code: string, message: string) => {
  throw new Refusal(400, message, {code});
};

/** The proofs that the service checks itself. The phone vouches for a QR code and for its position. */
const checks: {readonly [Method in TimeclockMethod]?: (action: ClockAction, section: StoredSection) => void} = {
  PHOTO: ({attachmentLink}) => {
    if (!attachmentLink) throw new Refusal(400, 'Please take a photo to clock here');
  },
  WIFI: ({accessPoint}, {name, AccessPoints}) => {
    if (!accessPoint?.address) return refuse('CICO-8', 'You are not connected to a Wi-Fi network');
    if (!AccessPoints.length) return refuse('CICO-7', `${name} has no Wi-Fi network to clock in with yet`);
    if (!AccessPoints.some(({address}) => address === accessPoint.address)) {
      refuse(
        'CICO-4',
        `${accessPoint.name} is not a network of ${name}. Please connect to the right one and try again`,
      );
    }
  },
};

/** Finds the outlet at which the caller clocks, whichever record the call names. */
const sectionOf = ({demo, body}: Call<ClockAction>) => {
  const {shiftRecordId = '', shiftSlotId = '', clockRequestId = '', sectionId = ''} = body;
  const slotId = demo.shiftRecords.get(shiftRecordId)?.shiftSlotId ?? shiftSlotId;
  const work = demo.shiftSlots.get(slotId) ?? demo.clockRequests.get(clockRequestId);
  return demo.sections.get(work?.sectionId ?? sectionId);
};

/** Refuses a clock event that lacks a proof which the outlet asks for. */
export const demandProof = (call: Call<ClockAction>) => {
  const section = sectionOf(call);
  if (!section) return;
  for (const method of [section.firstTimeclockMethod, section.secondTimeclockMethod]) {
    if (method) checks[method]?.(call.body, section);
  }
};
