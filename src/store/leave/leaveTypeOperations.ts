import {callQuietly, callService} from '@/core/callService';
import type {Dispatch} from '@/store/storeAccess';
import * as actions from './actions';
import {dayOffBalancesApi} from './applicationsApi';
import {dayOffTypesApi} from './dayOffTypesApi';

export const fetchDayOffTypes = () => (dispatch: Dispatch) =>
  callQuietly(dispatch, actions.listDayOffTypes, dayOffTypesApi.list);
export const listOwnDayOffBalanceAuditItems = (userId: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.listOwnDayOffBalanceAuditItemsFamily, () => dayOffBalancesApi.audit(userId));
