import {useEffect, useState} from 'react';
import {TaggableModels} from '@/model/specialTag';
import {
  AuditableType,
  fetchAuditTrail,
  fetchShiftTagAuditTrail,
  type AuditTrail,
  type ShiftTagAuditTrail,
} from '@/store/timesheet/timecard/auditTrailsApi';

interface Audits {
  auditTrails: readonly AuditTrail[];
  tagAuditTrails: readonly ShiftTagAuditTrail[];
}
const none: Audits = {auditTrails: [], tagAuditTrails: []};

const valueOf = <Value>(result: PromiseSettledResult<readonly Value[]>) =>
  result.status === 'fulfilled' ? result.value : [];

/** Loads the changes of a slot and its attendance. Users who may not read them see the rest of the history. */
export const useAuditTrails = (shiftSlotId: string, shiftRecordId: string) => {
  const [audits, setAudits] = useState(none);
  useEffect(() => {
    let isWanted = true;
    const load = async () => {
      const changes = await Promise.all([
        fetchAuditTrail({auditableId: shiftRecordId, auditableType: AuditableType.SHIFT_RECORD}),
        fetchAuditTrail({auditableId: shiftSlotId, auditableType: AuditableType.SHIFT_SLOT}),
      ]);
      return changes.flatMap(trail => trail ?? []);
    };
    const loadTags = async () =>
      shiftRecordId ? fetchShiftTagAuditTrail(shiftRecordId, TaggableModels.SHIFT_RECORD) : [];
    void Promise.allSettled([load(), loadTags()]).then(([changes, tags]) => {
      if (isWanted) setAudits({auditTrails: valueOf(changes), tagAuditTrails: valueOf(tags)});
    });
    return () => {
      isWanted = false;
    };
  }, [shiftSlotId, shiftRecordId]);
  return audits;
};
