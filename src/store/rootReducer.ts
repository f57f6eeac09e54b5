import {combineReducers, type Action} from 'redux';
import {app} from '@/store/app/app';
import {applicationSettings} from '@/store/app/applicationSettings';
import {device} from '@/store/app/device';
import {errorToast} from '@/store/app/errorToast';
import {languages} from '@/store/app/languages';
import {loadingReducer} from '@/store/app/loading';
import {modal} from '@/store/app/modal';
import {sessionLogout, setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {cico} from '@/store/cico/cico';
import {claimsModuleReducer} from '@/store/claims/claimsModuleReducer';
import {payrollReducer} from '@/store/claims/payrollReducer';
import {engagementReducer} from '@/store/engagement/engagementReducer';
import {noOrg} from '@/store/onboarding/noOrg';
import {profile} from '@/store/profile/profile';
import {requests} from '@/store/schedule/employee/requests';
import {schedule} from '@/store/schedule/grid/schedule';
import {weekDetail} from '@/store/schedule/weeks/weekDetail';
import {weekList} from '@/store/schedule/weeks/weekList';
import {storefront} from '@/store/storefront/storefront';
import {talvio} from '@/store/team/casuals';
import {userList} from '@/store/team/userList';
import {myTimesheet} from '@/store/timesheet/myTimesheet';
import {orgTimesheet} from '@/store/timesheet/orgTimesheet';
import {criticalFlowTrackingsReducer} from '@/store/tracking/criticalFlowTrackings';
import {notifications} from '@/store/wall/notifications';
import {entitiesReducer} from './entities';
import {loads} from './loads';

const features = combineReducers({
  applicationSettings,
  app,
  cico,
  claimsModule: claimsModuleReducer,
  criticalFlowTrackings: criticalFlowTrackingsReducer,
  device,
  loading: loadingReducer,
  loads,
  languages,
  schedule,
  entities: entitiesReducer,
  errorToast,
  engagement: engagementReducer,
  myTimesheet,
  timesheet: orgTimesheet,
  noOrg,
  payroll: payrollReducer,
  notifications,
  profile,
  requests,
  session,
  storefront,
  talvio,
  userList,
  weekDetail,
  weekList,
  modal,
});

export type RootState = ReturnType<typeof features>;

/** The parts of the state that outlive a session: they are about the phone and the service, not about a person. */
const lasting = ({applicationSettings, app, device, languages}: RootState) => ({
  applicationSettings,
  app,
  device,
  languages,
});

/** Returns the state that the reducers start from. A new session knows nothing of the one before. */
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
