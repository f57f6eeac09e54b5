import {combineReducers} from 'redux';
import {shiftFieldResponses, shiftFields} from '@/store/cico/shiftFields';
import {editAttendanceRequests} from '@/store/daily/editAttendanceRequests';
import * as appraisals from '@/store/engagement/appraisals/appraisalRecords';
import {dayOffApplications} from '@/store/leave/applications';
import {dayOffs} from '@/store/leave/dayOffs';
import * as leave from '@/store/leave/leaveTypes';
import {
  appTour,
  assignShiftAppTour,
  fixedCicoAppTour,
  scheduledCicoAppTour,
  userOnboarding,
} from '@/store/onboarding/tours';
import {organisationDetail} from '@/store/profile/organisationDetail';
import {referralRewards} from '@/store/profile/referralRewards';
import {syncCalendar} from '@/store/profile/syncCalendar';
import {userSettings} from '@/store/profile/userSettings';
import {ShiftAvailabilityRequests} from '@/store/schedule/assigning/shiftAvailabilityRequests';
import {dayAvailabilities} from '@/store/schedule/employee/dayAvailabilities';
import {notes} from '@/store/schedule/grid/notes';
import {shiftCategories} from '@/store/schedule/shifts/shiftCategories';
import {shifts} from '@/store/schedule/shifts/shifts';
import {shiftSlots} from '@/store/schedule/shifts/shiftSlots';
import {Weeks} from '@/store/schedule/weeks/weeks';
import {accessPoints} from '@/store/sections/accessPoints';
import {locations} from '@/store/sections/locations';
import {sections} from '@/store/sections/sections';
import {sectionUsers} from '@/store/sections/sectionUsers';
import {sectionSalesStat} from '@/store/storefront/sectionSalesStat';
import {orgUserDetails} from '@/store/team/orgUserDetails';
import {roles} from '@/store/team/roles';
import {userRoles} from '@/store/team/userRoles';
import {clockRequests} from '@/store/timesheet/requests/clockRequests';
import {workMoreRequests} from '@/store/timesheet/requests/workMoreRequests';
import {specialRateDates} from '@/store/timesheet/specialRateDates';
import {clockRecords} from '@/store/timesheet/timecard/clockRecords';
import {shiftRecordDeleteAudits, shiftRecords} from '@/store/timesheet/timecard/shiftRecords';
import {specialTags} from '@/store/timesheet/timecard/specialTags';
import {workHours} from '@/store/timesheet/timecard/workHours';
import {announcementRecipients, announcements} from '@/store/wall/announcements';
import {wallPosts} from '@/store/wall/wallPosts';

/** Everything that the service has sent, by kind and id. */
export const entitiesReducer = combineReducers({
  accessPoints,
  announcementRecipients,
  announcements,
  ...appraisals,
  appTour,
  assignShiftAppTour,
  clockRecords,
  clockRequests,
  dayAvailabilities,
  dayOffAdjustmentBalances: leave.dayOffAdjustmentBalances,
  dayOffAdjustmentGroups: leave.dayOffAdjustmentGroups,
  dayOffApplications,
  dayOffBalanceAuditItems: leave.dayOffBalanceAuditItems,
  dayOffs,
  dayOffTypes: leave.dayOffTypes,
  leavePeriodSummaryAuditItems: leave.leavePeriodSummaryAuditItems,
  editAttendanceRequests,
  fixedCicoAppTour,
  locations,
  notes,
  organisationDetail,
  referralRewards,
  orgUserDetails,
  roles,
  scheduledCicoAppTour,
  sections,
  sectionSalesStat,
  sectionUsers,
  ShiftAvailabilityRequests,
  shiftRecords,
  shiftRecordDeleteAudits,
  shiftCategories,
  shiftFieldResponses,
  shiftFields,
  shifts,
  shiftSlots,
  specialRateDates,
  specialTags,
  syncCalendar,
  userRoles,
  userOnboarding,
  userSettings,
  wallPosts,
  workHours,
  workMoreRequests,
  Weeks,
});
