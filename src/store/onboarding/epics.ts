import {combineEpics} from 'redux-observable';
import {filter} from 'rxjs';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {showUserOnboarding, updateUserOnboarding} from './actions';
import {noOrgEpics} from './noOrgEpics';
import {sectionSetupEpics} from './sectionSetupEpics';
import {tourEpics} from './tourEpics';
import {tourStartEpics} from './tourStartEpics';

const showCall = requestFlow(showUserOnboarding, 'newestOnly', ({userOnboarding}) => userOnboarding.show());
/** Only managers and owners have a record of their tours. */
const showUserOnboardingFlow: AppEpic = (action$, state$, endpoints) =>
  showCall(action$.pipe(filter(() => sltIsManagerOrOwner(state$.value))), state$, endpoints);
const updateUserOnboardingFlow = requestFlow(updateUserOnboarding, 'inOrder', ({userOnboarding}, change) =>
  userOnboarding.update(change),
);

export const onboardingEpics = combineEpics(
  showUserOnboardingFlow,
  updateUserOnboardingFlow,
  noOrgEpics,
  sectionSetupEpics,
  tourEpics,
  tourStartEpics,
);
