import {combineEpics} from 'redux-observable';
import {concatMap, filter, ignoreElements, of, tap} from 'rxjs';
import {getErrorMsg} from '../../core/apiError';
import {messageOf} from '../../core/callService';
import {getDateKey} from '../../core/dates';
import type {Entities} from '../../core/entitySlice';
import i18n from '../../core/i18n';
import {showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {navigationService} from '../../core/navigation';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {ScheduleRoutes} from '../../core/routes';
import {showToast} from '../../core/toast';
import {toastFailures} from '../../core/toastFailures';
import {firstValue} from '../../core/values';
import {assignShiftForAssignShiftAppTour, updateAssignShiftAppTourCurrentStep} from '../../onboarding/state/actions';
import {sltIsAssignShiftAppTourOn} from '../../onboarding/state/selectors';
import {sltCurrentSectionId} from '../../profile/state/selectors';
import {WEEK_STATUS} from '../../store/constants';
import type {Week} from '../../store/entities/Weeks';
import {weeksSchemaKey} from '../../store/schemas';
import * as actions from './actions';
import {viewWeekOf} from './viewedWeek';
import {createShiftBasedScheduleFlow, createShiftBasedShiftsFlow, createWeekFor} from './weekCreation';
import {sltWeekFromDateKey, sltWeekFromId} from './weekSelectors';

const {createWeek, createShift, publishWeek, unpublishWeek, showWeekV3} = actions;

const newWeekOf = (entities: Entities) =>
  firstValue(entities[weeksSchemaKey] as Readonly<Record<string, Week>> | undefined);

const createWeekCall = requestFlow(createWeek, 'inOrder', ({weeks}, creation) => weeks.create(creation));

/** Creates a week. A copy becomes the week that is shown. */
export const createWeekFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(createWeek.request.match),
    concatMap(request =>
      createWeekCall(of(request), state$, endpoints).pipe(
        concatMap(outcome => {
          const {start, cloneWeekId, cloneWithFullTimers, navigateOnWeekCreation} = request.payload;
          if (createWeek.failure.match(outcome)) {
            const descriptionText = getErrorMsg(outcome.payload) ?? messageOf(outcome.payload);
            const title = i18n.t('Cannot Copy Shifts');
            return of(showModalAction(ModalTypes.ERROR_WARNING_MODAL, {title, descriptionText}), outcome);
          }
          if (!cloneWeekId || !createWeek.success.match(outcome)) return of(outcome);
          if (navigateOnWeekCreation) {
            navigationService.navigate(ScheduleRoutes.WEEKVIEW);
            showToast(i18n.t('Week has been copied successfully.'));
          }
          return of(
            outcome,
            actions.cloneWeekSuccess({
              newWeekStart: newWeekOf(outcome.payload)?.start,
              clonedWeekStart: sltWeekFromId(state$.value, {weekId: cloneWeekId}).start,
              cloneWithFullTimers: Boolean(cloneWithFullTimers),
            }),
            viewWeekOf(start),
          );
        }),
      ),
    ),
  );

/**
 * Creates a shift, and before it the week that it needs. One after the other: of several shifts in a new week the
 * first creates it, and the others find it.
 */
export const createWeekWithShiftFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(actions.createShiftIncludingWeek.match),
    concatMap(({payload, meta}) => {
      const state = state$.value;
      const {timeStart, timeEnd, userId, color, Roles} = payload;
      if (userId && sltIsAssignShiftAppTourOn(state)) {
        navigationService.goBack();
        const assignment = {userId, timeStart, timeEnd, color: color ?? undefined, roleId: Roles[0]?.id ?? ''};
        return of(assignShiftForAssignShiftAppTour(assignment), updateAssignShiftAppTourCurrentStep(4));
      }
      const start = getDateKey(timeStart.clone().startOf('isoWeek'));
      const sectionId = sltCurrentSectionId(state);
      const shiftIn = (weekId: string) =>
        createShift.request(
          {
            ...payload,
            timeStart: timeStart.toISOString(),
            timeEnd: timeEnd.toISOString(),
            weekId,
            sectionId,
          },
          meta,
        );
      const {id} = sltWeekFromDateKey(state, {dateKey: start});
      if (id) return of(shiftIn(id));

      return createWeekFor(endpoints, {start, sectionId}, shiftIn, meta);
    }),
  );

export const fetchWeekFlow = requestFlow(showWeekV3, 'newestOnly', ({weeks}, {sectionId, start, end}) =>
  weeks.showV3(sectionId, start, end),
);
export const publishWeekFlow = requestFlow(publishWeek, 'together', async ({weeks}, {weekId, onSuccessCallback}) => {
  const entities = await weeks.publish(weekId, {status: WEEK_STATUS.PUBLISHED});
  onSuccessCallback?.();
  return entities;
});
export const unpublishWeekFlow = requestFlow(unpublishWeek, 'together', ({weeks}, {weekId}) => weeks.unpublish(weekId));
const unpublishedFlow: AppEpic = action$ =>
  action$.pipe(
    filter(unpublishWeek.success.match),
    tap(() => showToast(i18n.t('Week has been unpublished!'))),
    ignoreElements(),
  );

export const weeksEpics = combineEpics(
  createWeekFlow,
  createWeekWithShiftFlow,
  fetchWeekFlow,
  publishWeekFlow,
  unpublishWeekFlow,
  unpublishedFlow,
  createShiftBasedScheduleFlow,
  createShiftBasedShiftsFlow,
  toastFailures(publishWeek, unpublishWeek),
);
