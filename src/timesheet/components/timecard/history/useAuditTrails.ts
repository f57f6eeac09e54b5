import {useEffect, useState} from 'react';
import {messageOf} from '../../../../core/callService';
import {isCancelled} from '../../../../core/sessionScope';
import {showToast} from '../../../../core/toast';
import {TaggableModels} from '../../../../store/enums';
import {
  AuditableType,
  fetchAuditTrail,
  fetchShiftTagAuditTrail,
  type AuditTrail,
  type ShiftTagAuditTrail,
} from '../../../endpoints/auditTrails';

interface Audits {
  auditTrails: readonly AuditTrail[];
  tagAuditTrails: readonly ShiftTagAuditTrail[];
}
const none: Audits = {auditTrails: [], tagAuditTrails: []};

/** What was changed on a slot and its attendance. */
export const useAuditTrails = (shiftSlotId: string, shiftRecordId: string) => {
  const [audits, setAudits] = useState(none);
  useEffect(() => {
    let isWanted = true;
    const load = async () => {
      try {
        const [ofRecord, ofSlot, tagAuditTrails] = await Promise.all([
          fetchAuditTrail({auditableId: shiftRecordId, auditableType: AuditableType.SHIFT_RECORD}),
          fetchAuditTrail({auditableId: shiftSlotId, auditableType: AuditableType.SHIFT_SLOT}),
          shiftRecordId ? fetchShiftTagAuditTrail(shiftRecordId, TaggableModels.SHIFT_RECORD) : [],
        ]);
        if (isWanted) setAudits({auditTrails: [...(ofRecord ?? []), ...(ofSlot ?? [])], tagAuditTrails});
      } catch (error) {
        if (isWanted && !isCancelled(error)) showToast(messageOf(error));
      }
    };
    void load();
    return () => {
      isWanted = false;
    };
  }, [shiftSlotId, shiftRecordId]);
  return audits;
};
