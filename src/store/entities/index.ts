import {combineReducers} from 'redux';
import {shiftFieldResponses, shiftFields} from '../../cico/state/shiftFields';
import {editAttendanceRequests} from '../../daily/state/editAttendance';
import * as appraisals from '../../engagement/state/appraisalRecords';
import {dayOffApplications} from '../../leave/state/applications';
import {dayOffs} from '../../leave/state/dayOffs';
import * as leave from '../../leave/state/leaveTypes';
import {
  appTour,
  assignShiftAppTour,
  fixedCicoAppTour,
  scheduledCicoAppTour,
  userOnboarding,
} from '../../onboarding/state/tours';
import {accessPoints} from '../../profile/state/accessPoints';
import {organisationDetail} from '../../profile/state/organisationDetail';
import {referralRewards} from '../../profile/state/referralRewards';
import {syncCalendar} from '../../profile/state/syncCalendar';
import {sectionSalesStat} from '../../storefront/state/sectionSalesStat';
import {clockRequests} from '../../timesheet/state/clockRequests';
import {announcementRecipients, announcements} from '../../wall/state/announcements';
import {wallPosts} from '../../wall/state/wallPosts';
import {clockRecords} from './clockRecords';
import {dayAvailabilities} from './dayAvailabilities';
import {locations} from './locations';
import {notes} from './notes';
import {orgUserDetails} from './orgUserDetails';
import {roles} from './roles';
import {sections} from './sections';
import {sectionUsers} from './sectionUsers';
import {ShiftAvailabilityRequests} from './shiftAvailabilityRequests';
import {shiftCategories} from './shiftCategories';
import {shiftRecordDeleteAudits, shiftRecords} from './shiftRecords';
import {shifts} from './shifts';
import {shiftSlots} from './shiftSlots';
import {specialRateDates} from './specialRateDates';
import {specialTags} from './specialTags';
import {userRoles} from './userRoles';
import {userSettings} from './userSettings';
import {Weeks} from './weeks';
import {workHours} from './workHours';
import {workMoreRequests} from './workMoreRequests';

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
