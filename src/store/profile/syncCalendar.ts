import {plainSlice, when} from '@/core/entitySlice';
import type {ValueOf} from '@/core/named';
import {createCalendar, deleteCalendar, retrieveCalendarId} from './actions';

/** What the screen shows while it waits, in English. */
const LoadingText = {
  Retrieving: 'Retrieving your calendar information. Please wait.',
  Deleting: 'Desyncing your shifts. Please wait.',
  Creating: 'Syncing your shifts to your calendar. Please wait.',
} as const;

/** The outcome that a modal tells of. The first one is 0, so compare with null to learn whether there is one. */
export const ModalToShow = {CreatingSuccess: 0, CreatingFailure: 1, DeletingSuccess: 2, DeletingFailure: 3} as const;
export type ModalToShow = ValueOf<typeof ModalToShow>;

interface SyncCalendarState {
  readonly isFetching: boolean;
  readonly loadingText: ValueOf<typeof LoadingText>;
  /** Empty while no calendar is connected. */
  readonly calendarId: string;
  /** Whether the service has said if there is a calendar. */
  readonly isRetrieved: boolean;
  readonly modalToShow: ModalToShow | null;
}

const initialState: SyncCalendarState = {
  isFetching: false,
  loadingText: LoadingText.Retrieving,
  calendarId: '',
  isRetrieved: false,
  modalToShow: null,
};

const begun = (loadingText: SyncCalendarState['loadingText']) => ({isFetching: true, loadingText, modalToShow: null});
const ended = (modalToShow: ModalToShow) => ({isFetching: false, modalToShow});

/** The calendar outside the app to which the service copies the user's shifts. */
export const syncCalendar = plainSlice(initialState, [
  when(retrieveCalendarId.request, () => ({isFetching: true, loadingText: LoadingText.Retrieving})),
  when(retrieveCalendarId.success, (_state, {payload}) => ({
    isFetching: false,
    isRetrieved: true,
    calendarId: payload?.calendarId || '',
  })),
  when(retrieveCalendarId.failure, () => ({isFetching: false, isRetrieved: false})),
  when(createCalendar.request, () => begun(LoadingText.Creating)),
  when(createCalendar.success, (_state, {payload}) => ({
    ...ended(ModalToShow.CreatingSuccess),
    calendarId: payload.calendarId || '',
  })),
  when(createCalendar.failure, () => ended(ModalToShow.CreatingFailure)),
  when(deleteCalendar.request, () => begun(LoadingText.Deleting)),
  when(deleteCalendar.success, () => ({...ended(ModalToShow.DeletingSuccess), calendarId: ''})),
  when(deleteCalendar.failure, () => ended(ModalToShow.DeletingFailure)),
]);
