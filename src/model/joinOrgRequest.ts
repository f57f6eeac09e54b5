import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';

export const JoinOrgRequestStatus = named('PENDING', 'CANCELLED', 'APPROVED', 'REJECTED');
export type JoinOrgRequestStatus = ValueOf<typeof JoinOrgRequestStatus>;

/** Somebody without an organisation asks to join one, whose invite code they know. A manager there decides. */
export interface JoinOrgRequest {
  id: string;
  status: JoinOrgRequestStatus;
  createdAt: IsoTime;
}
