import {createAction} from '@reduxjs/toolkit';
import type {Moment} from 'moment';
import {createAsyncAction} from '@/core/asyncAction';
import type {JoinOrgRequest} from '@/model/joinOrgRequest';
import type {AttendanceMethod} from '@/model/section';
import type {RecurringShiftRules} from '@/model/shiftRules';

export const requestJoinOrg = createAsyncAction<{inviteCode: string}, unknown>('Request Join Org');
export const fetchOwnJoinOrgRequest = createAsyncAction<void, readonly JoinOrgRequest[]>('Fetch Own Join Org');
/** Without an id the newest request is meant. */
export const cancelJoinOrgRequest = createAsyncAction<{id?: string}>('Cancel Join Org');
export const tappedSetUpANewBusiness = createAction('TAPPED_SET_UP_A_NEW_BUSINESS');

// The owner of a new business chooses how its first section takes attendance.

export const trackSetupOnboardingAttendanceMethod = createAction<{attendanceMethod?: AttendanceMethod}>(
  'Setup Onboarding Attendance Method',
);
export const trackSetupOnboardingFixedShiftTiming = createAction<{
  recurringShiftRules: RecurringShiftRules;
  attendanceMethod: AttendanceMethod;
}>('Setup Onboarding Fixed Shift Timing');

// The guided tours

/** The user's record of finished and skipped tours, kept by the service. */
export interface UserOnboarding {
  stages?: {
    assignShiftAppTourCompleted?: boolean;
    assignShiftAppTourSkipped?: boolean;
    fixedCicoAppTourCompleted?: boolean;
  };
}
export const showUserOnboarding = createAsyncAction<void, UserOnboarding | undefined>('Show User Onboarding');
export const updateUserOnboarding = createAsyncAction<UserOnboarding, UserOnboarding | undefined>(
  'Update User Onboarding',
);

// The tours run on demo records that live in the store only, each under a fixed id.

const demoIds = (tour: string) => ({
  week: `${tour}WeekId`,
  role: `${tour}RoleId`,
  shift: `${tour}ShiftId`,
  shiftSlot: `${tour}ShiftSlotId`,
  shiftRecord: `${tour}ShiftRecordId`,
  clockRecord: `${tour}ClockRecordId`,
});
export type DemoIds = ReturnType<typeof demoIds>;
export const timeTrackingAppTourIds = demoIds('timeTrackingAppTour');
export const scheduledCicoAppTourIds = demoIds('scheduledCicoAppTour');
export const fixedCicoAppTourIds = demoIds('fixedCicoAppTour');
export const assignShiftAppTourIds = demoIds('assignShiftAppTour');

// The basic tour

export const Step = {
  DOWNLOADED_APP: 'Downloaded App',
  CLOCK_IN: 'Clock In',
  STORE_TAB: 'Store Tab',
  VIEW_APP_TIMESHEET: 'View App Timesheet',
} as const;
export type Step = (typeof Step)[keyof typeof Step];

export const updateAppTourCurrentStep = createAction<number>('Update App Tour Current Step');
export const updateCanStartAppTour = createAction<boolean>('Update App Tour Start Eligibility');
export const tutorialStepCompleted = createAction<{step: Step}>('Tutorial Step Completed');
export const populateTimeTrackingAppTourClockRecord = createAction('Populate Time Tracking App Tour Clock Records');
export const finishTimeTrackingAppTour = createAction('Finish Time Tracking App Tour');

// The clock-in tours for organisations with scheduled and with fixed attendance.

export const setupScheduledCicoAppTour = createAction('Setup Scheduled Cico App Tour');
export const finishScheduledCicoAppTour = createAction('Finish Scheduled Cico App Tour');
export const updateScheduledCicoAppTourCurrentStep = createAction<number>('Update Schedule CICO App Tour Current Step');

export const setupFixedCicoAppTour = createAction('Setup Fixed Cico App Tour');
export const finishFixedCicoAppTour = createAction('Finish Fixed Cico App Tour');
export const updateFixedCicoAppTourCurrentStep = createAction<number>('Update Fixed CICO App Tour Current Step');

// The tour through the week view. It assigns a role that the organisation has.

export interface DemoAssignment {
  userId: string;
  timeStart: Moment;
  timeEnd: Moment;
  color?: string;
  roleId: string;
}
export const assignShiftForAssignShiftAppTour = createAction<DemoAssignment>('Assign Shift For Assign Shift App Tour');
export const finishAssignShiftAppTour = createAction('Finish Assign Shift App Tour');
export const updateAssignShiftAppTourCurrentStep = createAction<number>('Update Assign Shift App Tour Current Step');
