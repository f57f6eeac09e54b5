import type {AuditTrail, ShiftTagAuditTrail} from '@/store/timesheet/timecard/auditTrailsApi';
import {recordOf, type AttendanceTables} from './attendance';
import orchard from './orchard.json';
import {add, table, where, type OfOrganisation} from './table';
import {hoursFrom} from './times';

const photo = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><rect width="60" height="60" fill="${color}"/><circle cx="30" cy="24" r="10" fill="#fff"/><ellipse cx="30" cy="54" rx="18" ry="16" fill="#fff"/></svg>`,
  )}`;
/** The proof of a clock event a few steps from the outlet. */
const proof = (steps: number, color: string) => ({
  CicoGeoData: {latitude: orchard.latitude + steps / 10_000, longitude: orchard.longitude - steps / 8000},
  CicoPhoto: {attachmentLink: photo(color)},
});

/** The audit trail of shifts that were changed, and the proofs with which some of the staff have clocked. */
export const createAudits = (tables: AttendanceTables) => {
  const auditTrails = table<OfOrganisation<AuditTrail>>();
  const shiftTagAuditTrails = table<OfOrganisation<ShiftTagAuditTrail>>();
  for (const record of tables.clockRecords.values()) {
    if (!['u5', 'u9', 'u22'].includes(record.createdBy)) continue;
    record.CicoValidation = record.recordType === 'CLOCK_IN' ? proof(1, '#6CA6A0') : proof(4, '#B07A7A');
  }
  for (const slot of where(tables.shiftSlots, {userId: 'u5'})) {
    const {id: auditableId, organisationId, timeStart, timeEnd} = slot;
    for (const taken of recordOf(tables, slot).BreakRecords) {
      taken.CicoValidation = [
        {validatableType: 'BREAK_IN_RECORD', ...proof(6, '#B99B5A')},
        {validatableType: 'BREAK_OUT_RECORD', CicoGeoData: proof(8, '').CicoGeoData},
      ];
    }
    add(auditTrails, {
      organisationId,
      auditableId,
      auditableType: 'ShiftSlot',
      changedBy: 'u2',
      createdAt: hoursFrom(new Date(timeStart), -24),
      beforeChange: {timeEnd: hoursFrom(new Date(timeEnd), -1)},
      afterChange: {timeEnd},
    });
  }
  return {auditTrails, shiftTagAuditTrails};
};
