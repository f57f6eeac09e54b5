import type {AuditTrail} from '@/store/timesheet/timecard/auditTrailsApi';
import type {StoredShiftRecord, StoredSlot} from '../demo/attendance';
import {add} from '../demo/table';
import {findRow, found, maySee, ofOrganisation, type Call, type Resource} from '../resource';

type Audited = Pick<AuditTrail, 'auditableId' | 'auditableType' | 'beforeChange' | 'afterChange'>;

const byCaller = ({demo, organisationId, userId}: Call) => ({
  organisationId,
  createdAt: demo.time().toISOString(),
  userId,
});

/** Notes a change that the caller has made to a slot or its attendance. */
export const auditChange = (call: Call, change: Audited) => {
  const {userId: changedBy, ...now} = byCaller(call);
  add(call.demo.auditTrails, {...now, ...change, changedBy});
};
/** Notes how a slot was planned before the caller changed it. */
export const auditSlot = (call: Call, before: StoredSlot, after: StoredSlot) => {
  const fields = (['timeStart', 'timeEnd', 'breakOverride'] as const).filter(field => before[field] !== after[field]);
  const of = (slot: StoredSlot) => Object.fromEntries(fields.map(field => [field, slot[field]]));
  if (!fields.length) return;
  auditChange(call, {
    auditableId: after.id,
    auditableType: 'ShiftSlot',
    beforeChange: of(before),
    afterChange: of(after),
  });
};
/** Gives an attendance other tags, and notes which of them the caller has set and taken away. */
export const setTags = (call: Call, record: StoredShiftRecord, after: readonly string[]) => {
  const {id: taggableId, specialTagIds: before} = record;
  const {userId: createdBy, ...now} = byCaller(call);
  const note = (action: 'ADD' | 'REMOVE') => (shiftTagId: string) =>
    add(call.demo.shiftTagAuditTrails, {...now, taggableId, shiftTagId, action, createdBy});
  after.filter(id => !before.includes(id)).forEach(note('ADD'));
  before.filter(id => !after.includes(id)).forEach(note('REMOVE'));
  record.specialTagIds = after;
};

/** The audit trail of a timecard is for those who may see the timecard. */
const demandVisible = (call: Call) => {
  const {demo, parameters} = call;
  const slotId = demo.shiftRecords.get(parameters.id ?? '')?.shiftSlotId ?? parameters.id;
  const {userId} = findRow(call, demo.shiftSlots, slotId);
  found(maySee(call, userId ?? ''));
};

export const auditTrails: Resource = {
  'GET /audit-trails/:model/:id': call => {
    demandVisible(call);
    return ofOrganisation(call, call.demo.auditTrails).filter(({auditableId}) => auditableId === call.parameters.id);
  },
  'GET /shift-tag-audit-trails/:model/:id': call => {
    demandVisible(call);
    return ofOrganisation(call, call.demo.shiftTagAuditTrails).filter(
      ({taggableId}) => taggableId === call.parameters.id,
    );
  },
};
