/*
 * Tracks the external calendar of the user: its id, whether a request is running and how the last
 * change ended. The epics tie three async actions to the service's endpoints, and their successes
 * and failures come back to the reducer. It looks the action type up in `changes`, whose entries
 * return just the fields to alter. `modalConfigs` turns a recorded ending into the action that
 * shows its modal.
 */
import {combineEpics} from 'redux-observable';
import type {RootState} from '../../app/rootReducer';
import {createAsyncAction} from '../../core/asyncAction';
import type {ReceivedAction} from '../../core/entitySlice';
import i18n from '../../core/i18n';
import {showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import type {ValueOf} from '../../core/named';
import {requestFlow} from '../../core/requestFlow';
import type {CalendarReply} from '../endpoints/calendar';

/**
 * The reply may be undefined. That counts as a successful answer meaning that there is no
 * calendar, not as a failure.
 */
export const retrieveCalendarId = createAsyncAction<void, CalendarReply | undefined>('Retrieve Calendar Id');
export const createCalendar = createAsyncAction<void, CalendarReply>('Create Calendar');
export const deleteCalendar = createAsyncAction('Delete Calendar');

/** What is going on, in English. */
export const LoadingText = {
  Retrieving: 'Retrieving your calendar information. Please wait.',
  Deleting: 'Desyncing your shifts. Please wait.',
  Creating: 'Syncing your shifts to your calendar. Please wait.',
} as const;

/** How a change has ended. The first is 0: compare with null to learn whether there is one. */
export const ModalToShow = {CreatingSuccess: 0, CreatingFailure: 1, DeletingSuccess: 2, DeletingFailure: 3} as const;
export type ModalToShow = ValueOf<typeof ModalToShow>;

/** The modal that tells of each ending. */
export const modalConfigs: Record<ModalToShow, () => ReturnType<typeof showModalAction>> = {
  // Texts are looked up when the entry is called, so they follow the language in use at that
  // moment.
  [ModalToShow.CreatingSuccess]: () =>
    showModalAction(ModalTypes.GENERIC_MODAL, {
      title: i18n.t('Calendar successfully synced'),
      description: i18n.t('You can now view your shifts on your calendar apps by adding the url'),
      buttonText: i18n.t('Ok'),
    }),
  [ModalToShow.CreatingFailure]: () =>
    showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
      title: i18n.t('Calendar sync failed'),
      descriptionText: i18n.t('Connection Error: Unable to sync at this time. Please try again later'),
      buttonText: i18n.t('Dismiss'),
    }),
  [ModalToShow.DeletingSuccess]: () =>
    showModalAction(ModalTypes.GENERIC_MODAL, {
      title: i18n.t('Calendar successfully desynced'),
      description: i18n.t('Your Rostiva shifts has been removed from your Calendar App'),
      buttonText: i18n.t('Ok'),
    }),
  [ModalToShow.DeletingFailure]: () =>
    showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
      title: i18n.t('Calendar desync failed'),
      descriptionText: i18n.t('Connection Error: Unable to desync at this time. Please try again later'),
      buttonText: i18n.t('Dismiss'),
    }),
};

interface SyncCalendarState {
  readonly isFetching: boolean;
  readonly loadingText: ValueOf<typeof LoadingText>;
  /** Empty while the shifts go to no calendar. */
  readonly calendarId: string;
  /** Whether the service has said if there is a calendar. */
  readonly isRetrieved: boolean;
  /**
   * Set when a creation or deletion ends and put back to null when the next one begins. A
   * retrieval leaves it as it is.
   */
  readonly modalToShow: ModalToShow | null;
}

/**
 * Leaves `calendarId` out, so after a failed change the id from before still stands.
 */
const ended = (modalToShow: ModalToShow) => ({isFetching: false, modalToShow});
/**
 * Clearing `modalToShow` makes two equal endings in a row visible as changes: two failed creations
 * give 1, null, 1. Without the null the value would stay 1, and a listener for changes would miss
 * the second.
 */
const begun = (loadingText: SyncCalendarState['loadingText']) => ({isFetching: true, loadingText, modalToShow: null});
/**
 * Covers both an absent reply and a reply without an id, so the state holds an empty string in
 * either case and never undefined.
 */
const calendarIdOf = (reply?: CalendarReply) => reply?.calendarId || '';

/**
 * The keys are action type strings, so the types must differ from each other: of two equal keys
 * the later entry would win.
 */
const changes: Record<string, (reply?: CalendarReply) => Partial<SyncCalendarState>> = {
  // `isRetrieved` and `calendarId` keep their last values while the question is open; the reply
  // settles them.
  [retrieveCalendarId.request.type]: () => ({isFetching: true, loadingText: LoadingText.Retrieving}),
  [retrieveCalendarId.success.type]: reply => ({
    isFetching: false,
    isRetrieved: true,
    calendarId: calendarIdOf(reply),
  }),
  // The old `calendarId` is kept here, so a reader has to check `isRetrieved` before relying on
  // the id.
  [retrieveCalendarId.failure.type]: () => ({isFetching: false, isRetrieved: false}),
  [createCalendar.request.type]: () => begun(LoadingText.Creating),
  // A reply with the id "c1" yields `isFetching` false, `modalToShow` 0 and `calendarId` "c1". The
  // loading text stays, which does no harm because it is meaningful only while fetching.
  [createCalendar.success.type]: reply => ({...ended(ModalToShow.CreatingSuccess), calendarId: calendarIdOf(reply)}),
  [createCalendar.failure.type]: () => ended(ModalToShow.CreatingFailure),
  [deleteCalendar.request.type]: () => begun(LoadingText.Deleting),
  [deleteCalendar.success.type]: () => ({...ended(ModalToShow.DeletingSuccess), calendarId: ''}),
  [deleteCalendar.failure.type]: () => ended(ModalToShow.DeletingFailure),
};

/** The external calendar to which the service copies the user's shifts. */
export const syncCalendar = (
  state: SyncCalendarState = {
    isFetching: false,
    loadingText: LoadingText.Retrieving,
    calendarId: '',
    isRetrieved: false,
    modalToShow: null,
  },
  {type, payload}: ReceivedAction<CalendarReply | undefined>,
): SyncCalendarState => {
  // The record's type promises an entry for any string, but actions of other features have none.
  // The test then returns the very same state object.
  const change = changes[type];
  return change ? {...state, ...change(payload)} : state;
};

export const sltSyncCalendarState = ({entities}: RootState) => entities.syncCalendar;
export const sltCalendarId = (state: RootState) => sltSyncCalendarState(state).calendarId;

/**
 * The endpoints are called without arguments, in keeping with the `void` requests declared above.
 */
export const syncCalendarEpics = combineEpics(
  requestFlow(retrieveCalendarId, 'newestOnly', endpoints => endpoints.syncCalendar.retrieveCalendarId()),
  requestFlow(createCalendar, 'inOrder', endpoints => endpoints.syncCalendar.createCalendar()),
  requestFlow(deleteCalendar, 'inOrder', endpoints => endpoints.syncCalendar.deleteCalendar()),
);
