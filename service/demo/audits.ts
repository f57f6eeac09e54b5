import type {AuditTrail, ShiftTagAuditTrail} from '../../src/store/timesheet/timecard/auditTrailsApi';
import {recordOf, type AttendanceTables} from './attendance';
import orchard from './orchard.json';
import {add, table, where} from './table';

type OfOrganisation = {organisationId: string};

const photo = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><rect width="60" height="60" fill="${color}"/><circle cx="30" cy="24" r="10" fill="#fff"/><ellipse cx="30" cy="54" rx="18" ry="16" fill="#fff"/></svg>`,
  )}`;
/** A few steps from the outlet. */
const proof = (steps: number, color: string) => ({
  CicoGeoData: {latitude: orchard.latitude + steps / 10_000, longitude: orchard.longitude - steps / 8000},
  CicoPhoto: {attachmentLink: photo(color)},
});

/** How some of the staff have proved that they were there, and what was changed on their shifts. */
export const createAudits = (tables: AttendanceTables) => {
  const auditTrails = table<AuditTrail & OfOrganisation>();
  const shiftTagAuditTrails = table<ShiftTagAuditTrail & OfOrganisation>();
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
      createdAt: new Date(Date.parse(timeStart) - 86_400_000).toISOString(),
      beforeChange: {timeEnd: new Date(Date.parse(timeEnd) - 3_600_000).toISOString()},
      afterChange: {timeEnd},
    });
  }
  return {auditTrails, shiftTagAuditTrails};
};
