/*
 * Checks the proof that a section asks of somebody who clocks. `demandProof` finds the section
 * through the call's body, then runs the checks of its first and second method in that order. The
 * first failure throws a `Refusal`, so returning means that nothing was refused.
 */
import type {TimeclockMethod} from '../src/model/section';
import type {ClockMetadata} from '../src/store/cico/actions';
import type {Demo} from './demo';
import {Refusal, type Call} from './resource';

type Section = Demo['sections'] extends Map<string, infer Kept> ? Kept : never;
type Proof = NonNullable<ClockMetadata['WIFI'] & ClockMetadata['PHOTO']>;

const refuse = (code: string, message: string) => {
  throw new Refusal(400, message, {code});
};

/** What the service looks at itself. For a QR code and a place the phone answers. */
const checks: {readonly [Method in TimeclockMethod]?: (body: Partial<Proof>, section: Section) => void} = {
  PHOTO: ({attachmentLink}) => {
    if (!attachmentLink) throw new Refusal(400, 'Please take a photo to clock here');
  },
  WIFI: ({accessPoint}, {name, AccessPoints}) => {
    // The `return` tells the compiler that `accessPoint` is set further down.
    if (!accessPoint?.address) return refuse('CICO-8', 'You are not connected to a Wi-Fi network');
    if (!AccessPoints.length) return refuse('CICO-7', `${name} has no Wi-Fi network to clock in with yet`);
    // Networks are compared by address, so one with the same name but another address is refused.
    if (!AccessPoints.some(({address}) => address === accessPoint.address)) {
      refuse(
        'CICO-4',
        `${accessPoint.name} is not a network of ${name}. Please connect to the right one and try again`,
      );
    }
  },
};

/** The outlet at which somebody clocks, whichever record the call names. */
const sectionOf = ({demo, body}: Call) => {
  const id = (field: string) => String(body[field] ?? '');
  // A stored record goes before what the body says: first the shift record's slot, then the slot
  // sent, then the clock request, and `sectionId` from the body last.
  const slotId = demo.shiftRecords.get(id('shiftRecordId'))?.shiftSlotId ?? id('shiftSlotId');
  const work = demo.shiftSlots.get(slotId) ?? demo.clockRequests.get(id('clockRequestId'));
  return demo.sections.get(work?.sectionId ?? id('sectionId'));
};

/** Refuses who is not where they clock. */
export const demandProof = (call: Call) => {
  const section = sectionOf(call);
  if (!section) return;
  for (const method of [section.firstTimeclockMethod, section.secondTimeclockMethod]) {
    if (method) checks[method]?.(call.body as Partial<Proof>, section);
  }
};
