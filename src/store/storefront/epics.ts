import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {track} from '@/core/analytics';
import {hideModalAction} from '@/store/app/modalActions';
import {ModalTypes, type ModalType} from '@/store/app/modalTypes';
import {getModalType} from '@/store/app/selectors';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {sltShifts} from '@/store/schedule/shifts/shiftSelectors';
import {sltCurrentSectionId, sltCurrentSectionName} from '@/store/sections/sectionSelectors';
import {toastFailures} from '@/store/toastFailures';
import {tracker} from '@/store/tracking/tracker';
import {listDayAggregates, navigateToTimesheet, updateStorefrontSelectedShift, upsertDaySectionSales} from './actions';
import {sltStorefrontDate} from './daySelectors';

// Sales

const listDayAggregatesFlow = requestFlow(listDayAggregates, 'newestOnly', ({sectionSalesStat}, query) =>
  sectionSalesStat.listDayAggregates(query),
);
const upsertDaySectionSalesStatFlow = requestFlow(upsertDaySectionSales, 'inOrder', ({sectionSalesStat}, sales) =>
  sectionSalesStat.upsertDay(sales),
);
const fetchDayAggregatesAfterUpsertFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(upsertDaySectionSales.success.match),
    map(() => {
      const date = sltStorefrontDate(state$.value);
      return listDayAggregates.request({sectionId: sltCurrentSectionId(state$.value), start: date, end: date});
    }),
  );

const forms: readonly (ModalType | null)[] = [ModalTypes.INPUT_SALES_MODAL, ModalTypes.OVERWRITE_SALES_MODAL];
/** Closes the form only when the service has the figure, so that nobody has to type it again after a failure. */
const closeFormFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(upsertDaySectionSales.success.match),
    filter(() => forms.includes(getModalType(state$.value))),
    map(hideModalAction),
  );

export const sectionSalesStatEpics = combineEpics(
  listDayAggregatesFlow,
  upsertDaySectionSalesStatFlow,
  fetchDayAggregatesAfterUpsertFlow,
  closeFormFlow,
  toastFailures(upsertDaySectionSales),
);

// Analytics

export const storefrontTrackers = combineEpics(
  tracker(updateStorefrontSelectedShift.match, ({payload: type}, state) => {
    const shiftName = type === 'now' || type === 'all' ? null : (sltShifts(state)[type]?.name ?? '');
    track('Storefront Filter Change', {type, shiftName, sectionName: sltCurrentSectionName(state)});
  }),
  tracker(navigateToTimesheet.match, (_action, state) =>
    track('Storefront Navigate To Timesheet', {
      sectionName: sltCurrentSectionName(state),
      date: sltStorefrontDate(state),
    }),
  ),
  tracker(upsertDaySectionSales.success.match, (_action, state) =>
    track('Actual Sales Upserted', {sectionName: sltCurrentSectionName(state), date: sltStorefrontDate(state)}),
  ),
);
