import {api} from '@/core/api';
import {named, type ValueOf} from '@/core/named';
import type {TaggableModel} from '@/model/specialTag';

export const AuditableType = {SHIFT_SLOT: 'ShiftSlot', SHIFT_RECORD: 'ShiftRecord'} as const;
export const ShiftTagAuditTrailAction = named('ADD', 'REMOVE');
/** Stands for a person where the service set the tag by itself. */
export const AUTO_CREATED_BY = 'SYSTEM';

interface AuditedFields {
  timeStart?: string;
  timeEnd?: string;
  /** The planned break, in minutes. */
  breakOverride?: number | null;
  /** The break that counts, in minutes. */
  breakDurationOverride?: number | null;
}
/** A change of a slot or of its attendance. */
export interface AuditTrail {
  id: string;
  auditableId: string;
  auditableType: ValueOf<typeof AuditableType>;
  changedBy: string;
  createdAt: string;
  beforeChange: AuditedFields;
  afterChange: AuditedFields;
}
export interface ShiftTagAuditTrail {
  id: string;
  taggableId: string;
  shiftTagId: string;
  action: ValueOf<typeof ShiftTagAuditTrailAction>;
  createdBy: string;
  createdAt: string;
}

interface Auditable {
  auditableId: string;
  auditableType: AuditTrail['auditableType'];
}
export const fetchAuditTrail = async ({auditableId, auditableType}: Auditable) =>
  auditableId ? (await api.get<readonly AuditTrail[]>(`/audit-trails/${auditableType}/${auditableId}`)).data : null;
export const fetchShiftTagAuditTrail = async (taggableId: string, taggableModel: TaggableModel) =>
  (await api.get<readonly ShiftTagAuditTrail[]>(`/shift-tag-audit-trails/${taggableModel}/${taggableId}`)).data;
