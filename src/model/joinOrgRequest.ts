import {named, type ValueOf} from '@/core/named';

export const JoinOrgRequestStatus = named('PENDING', 'CANCELLED', 'APPROVED', 'REJECTED');
export type JoinOrgRequestStatus = ValueOf<typeof JoinOrgRequestStatus>;

/** Somebody asks to join an organisation by its invite code; a manager decides. */
export interface JoinOrgRequest {
  id: string;
  status: JoinOrgRequestStatus;
  createdAt: string;
}
