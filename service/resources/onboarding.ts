import {add, where} from '../demo/table';
import {findOwn, forManagers, Refusal, type Call, type Resource} from '../resource';

export const onboarding: Resource = {
  'GET /user-onboarding': forManagers(({demo, userId}) => ({stages: demo.people.get(userId)?.stages})),
  'PUT /user-onboarding': forManagers(({demo, userId, body}: Call<{stages: Record<string, boolean>}>) => ({
    stages: Object.assign(demo.people.get(userId)?.stages ?? {}, body.stages),
  })),

  'GET /join-org-requests/own': ({demo, userId}) => where(demo.joinRequests, {userId}),
  'POST /join-org-requests': ({demo, userId, body}: Call<{inviteCode: string}>) => {
    const inviteCode = body.inviteCode.trim().toUpperCase();
    if (!where(demo.organisations, {inviteCode}).length) throw new Refusal(400, 'This invite code is not valid');
    if (where(demo.joinRequests, {userId, status: 'PENDING'}).length) {
      throw new Refusal(400, 'You have already asked to join a team');
    }
    return add(demo.joinRequests, {userId, status: 'PENDING', createdAt: demo.time().toISOString()});
  },
  'POST /join-org-requests/:id/cancel': call => {
    const request = findOwn(call, call.demo.joinRequests);
    if (request.status !== 'PENDING') throw new Refusal(400, 'This request has already been decided');
    return Object.assign(request, {status: 'CANCELLED'});
  },
};
