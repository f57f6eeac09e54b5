import {combineReducers, type Action} from 'redux';
import {sessionLogout, setSessionToken} from '../auth/state/actions';
import {session} from '../auth/state/session';
import {cico} from '../cico/state/cico';
import {claimsModuleReducer} from '../claims/state/claims';
import {payrollReducer} from '../claims/state/payroll';
import {engagementReducer} from '../engagement/state';
import {ENGAGEMENT} from '../engagement/state/root';
import {noOrg} from '../onboarding/state/noOrg';
import {profile} from '../profile/state/profile';
import {requests} from '../schedule/state/requests';
import {schedule} from '../schedule/state/schedule';
import {NAME as WEEK_DETAIL, reducer as weekDetail} from '../schedule/state/weekDetail';
import {weekList} from '../schedule/state/weekList';
import {app} from '../store/app';
import {applicationSettings} from '../store/applicationSettings';
import {criticalFlowTrackingsReducer} from '../store/criticalFlowTrackings';
import {device} from '../store/device';
import {entitiesReducer} from '../store/entities';
import {errorToast} from '../store/errorToast';
import {languages} from '../store/languages';
import {loadingReducer} from '../store/loading';
import {modal} from '../store/modal';
import {NAME as STOREFRONT, reducer as storefront} from '../storefront/state/storefront';
import {talvio} from '../team/state/casuals';
import {userList} from '../team/state/userList';
import {NAME as MY_TIMESHEET, reducer as myTimesheet} from '../timesheet/state/myTimesheet';
import {NAME as TIMESHEET, reducer as timesheet} from '../timesheet/state/orgTimesheet';
import {notifications} from '../wall/state/notifications';

const features = combineReducers({
  applicationSettings,
  app,
  cico,
  claimsModule: claimsModuleReducer,
  criticalFlowTrackings: criticalFlowTrackingsReducer,
  device,
  loading: loadingReducer,
  languages,
  schedule,
  entities: entitiesReducer,
  errorToast,
  [ENGAGEMENT]: engagementReducer,
  [MY_TIMESHEET]: myTimesheet,
  [TIMESHEET]: timesheet,
  noOrg,
  payroll: payrollReducer,
  notifications,
  profile,
  requests,
  session,
  [STOREFRONT]: storefront,
  talvio,
  userList,
  [WEEK_DETAIL]: weekDetail,
  weekList,
  modal,
});

export type RootState = ReturnType<typeof features>;

/** What outlives a session: facts about the phone and the service, not about a person. */
const lasting = ({applicationSettings, app, device, languages}: RootState) => ({
  applicationSettings,
  app,
  device,
  languages,
});

/** The state from which an action is answered: a new session knows nothing of the one before. */
const startFrom = (state: RootState | undefined, action: Action): Partial<RootState> | undefined => {
  if (state && sessionLogout.match(action)) return {...lasting(state), session: state.session};
  const orgId = state?.session.token.orgId;
  if (state && orgId && setSessionToken.match(action) && action.tokenComponents.orgId !== orgId) {
    return {...lasting(state), session: state.session, notifications: state.notifications};
  }
  return state;
};

export const rootReducer = (state: RootState | undefined, action: Action): RootState =>
  features(startFrom(state, action), action);
