import type {RootState} from '@/store/rootReducer';
import {
  sltHasInvalidatedWorkMoreRequestByShiftRecordId,
  sltPendingWorkMoreRequestByShiftRecordId,
} from './workMoreRequestSelectors';

test('the newest request of a shift record can be outdated while an older one is still pending', () => {
  const request = (id: string, status: string, createdAt: string) => ({id, shiftRecordId: 'record', status, createdAt});
  const list = {
    new: request('new', 'OUTDATED', '2024-03-04T10:00:00Z'),
    old: request('old', 'PENDING', '2024-03-04T09:00:00Z'),
  };
  const state = {entities: {workMoreRequests: {list}}} as unknown as RootState;
  expect(sltHasInvalidatedWorkMoreRequestByShiftRecordId(state, {shiftRecordId: 'record'})).toBe(true);
  expect(sltPendingWorkMoreRequestByShiftRecordId(state, {shiftRecordId: 'record'})?.id).toBe('old');
  expect(sltHasInvalidatedWorkMoreRequestByShiftRecordId(state, {shiftRecordId: null})).toBe(false);
});
