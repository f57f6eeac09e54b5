import type {ReceivedAction} from '@/core/entitySlice';
import type {ValueOf} from '@/core/named';
import {createCalendar, deleteCalendar, retrieveCalendarId} from './actions';
import type {CalendarReply} from './calendarApi';

/** What is going on, in English. */
const LoadingText = {
  Retrieving: 'Retrieving your calendar information. Please wait.',
  Deleting: 'Desyncing your shifts. Please wait.',
  Creating: 'Syncing your shifts to your calendar. Please wait.',
} as const;

/** How a change has ended. The first is 0: compare with null to learn whether there is one. */
export const ModalToShow = {CreatingSuccess: 0, CreatingFailure: 1, DeletingSuccess: 2, DeletingFailure: 3} as const;
export type ModalToShow = ValueOf<typeof ModalToShow>;

interface SyncCalendarState {
  readonly isFetching: boolean;
  readonly loadingText: ValueOf<typeof LoadingText>;
  /** Empty while the shifts go to no calendar. */
  readonly calendarId: string;
  /** Whether the service has said if there is a calendar. */
  readonly isRetrieved: boolean;
  readonly modalToShow: ModalToShow | null;
}

const ended = (modalToShow: ModalToShow) => ({isFetching: false, modalToShow});
const begun = (loadingText: SyncCalendarState['loadingText']) => ({isFetching: true, loadingText, modalToShow: null});
const calendarIdOf = (reply?: CalendarReply) => reply?.calendarId || '';

const changes: Record<string, (reply?: CalendarReply) => Partial<SyncCalendarState>> = {
  [retrieveCalendarId.request.type]: () => ({isFetching: true, loadingText: LoadingText.Retrieving}),
  [retrieveCalendarId.success.type]: reply => ({
    isFetching: false,
    isRetrieved: true,
    calendarId: calendarIdOf(reply),
  }),
  [retrieveCalendarId.failure.type]: () => ({isFetching: false, isRetrieved: false}),
  [createCalendar.request.type]: () => begun(LoadingText.Creating),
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
  const change = changes[type];
  return change ? {...state, ...change(payload)} : state;
};
