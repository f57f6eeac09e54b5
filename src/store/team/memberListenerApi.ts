import type {User} from '@/model/user';
import {realtimeDatabase} from '@/platform/services/database';

type Change = Partial<User> & {uid: string};
type Members = Record<string, string>;

let stop: (() => void) | undefined;

/**
 * Listens to changes of an organisation's people. The database first reports everybody as they are: this is no change,
 * except for people who have joined meanwhile.
 */
export const setupOrgUsersListener = (orgId: string, onChange: (change: Change) => void) => {
  teardownOrgUsersListener();
  const followed = new Map<string, () => void>();

  let isStarting = true;

  const follow = (uid: string, orgUserId: string) => {
    const changesOf = (path: string, toChange: (value: object) => Change) => {
      let isKnown = isStarting;
      return realtimeDatabase.onValue(path, value => {
        if (!isKnown && value && typeof value === 'object') onChange(toChange(value));
        isKnown = false;
      });
    };
    const stops = [
      changesOf(`Users/${uid}`, user => ({...user, uid})),
      changesOf(`OrgUser/${orgUserId}`, orgUser => ({orgUser, uid})),
    ];
    followed.set(uid, () => stops.forEach(end => end()));
  };

  const end = realtimeDatabase.onValue(`Organisations/${orgId}/members`, value => {
    const members = (value ?? {}) as Members;
    for (const [uid, orgUserId] of Object.entries(members)) if (!followed.has(uid)) follow(uid, orgUserId);
    for (const [uid, unfollow] of followed) {
      if (uid in members) continue;
      unfollow();
      followed.delete(uid);
    }
    isStarting = false;
  });
  stop = () => {
    end();
    followed.forEach(unfollow => unfollow());
  };
};

export const teardownOrgUsersListener = () => {
  stop?.();
  stop = undefined;
};
