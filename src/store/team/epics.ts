import {combineEpics} from 'redux-observable';
import {tap} from 'rxjs';
import {MobileScheduleViewTypes} from '@/model/orgUserDetail';
import {navigationService} from '@/store/navigation/navigationService';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from './actions';

const fetchOwnOrgUserDetailFlow = requestFlow(fetchOwnOrgUserDetail, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchOwnOrgUserDetail(),
);
const fetchAllOrgUserDetailsFlow = requestFlow(fetchOrgUserDetails, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchAllOrgUserDetails(),
);

const patchCall = requestFlow(patchOrgUserDetail, 'inOrder', ({orgUserDetail}, {userId, data}) =>
  orgUserDetail.patchOrgUserDetail(userId, data),
);
/** Opens the schedule anew in the view that the user has chosen. */
const patchUserDetailsFlow: AppEpic = (action$, state$, endpoints) =>
  patchCall(action$, state$, endpoints).pipe(
    tap(outcome => {
      if (!patchOrgUserDetail.success.match(outcome)) return;
      const {OrgUserDetail, mobileScheduleDefaultView: view = OrgUserDetail?.mobileScheduleDefaultView} =
        outcome.payload;
      const name = view === MobileScheduleViewTypes.SHIFT ? ScheduleRoutes.WEEKLIST : ScheduleRoutes.WEEKVIEW;
      navigationService.reset({index: 0, routes: [{name}]});
    }),
  );

export const teamEpics = combineEpics(
  fetchOwnOrgUserDetailFlow,
  fetchAllOrgUserDetailsFlow,
  patchUserDetailsFlow,
  toastFailures(patchOrgUserDetail),
);
