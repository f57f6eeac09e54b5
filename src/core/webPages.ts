import {buildConfig} from '@/platform/buildConfig';

/** The web application's address as people type it. */
export const WEB_APP_ADDRESS = buildConfig.WEB_APP_URL.replace(/^https?:\/\//, '');

/** The page on which a new business signs up. The query tells that it comes from this app, code name "Zorvel". */
export const SIGNUP_URL = `${buildConfig.WEB_APP_URL}/signup?utm_source=zorvel`;

const article = (name: string) => `${buildConfig.HELP_URL}/${name}`;

/** The pages of the help centre that the app opens. */
export const HelpArticleLinks = {
  ANNOUNCEMENTS: article('announcements'),
  ADD_AND_EDIT_NOTES: article('add-and-edit-notes'),
  ADD_STAFF_ON_MOBILE: article('add-staff-on-mobile'),
  ADD_STAFF_ON_WEB: article('add-staff-on-web'),
  ASSIGN_SUPPORT_STAFF: article('assign-support-staff'),
  ATTENDANCE_METHODS: article('attendance-methods'),
  AUTO_SCHEDULING: article('auto-scheduling'),
  CICO_ON_MOBILE: article('cico-on-mobile'),
  CICO_FOR_EMPLOYEES: article('cico-for-employees'),
  DEACTIVATING_SECTION: article('deactivating-section'),
  DELETE_CLOCK_RECORDS: article('delete-clock-records'),
  GENERAL_SETTINGS: article('general-settings'),
  HELP_CENTRE: article(''),
  LEAVE_MANAGEMENT_FAQ: article('leave-management-faq'),
  LEAVE_SETUP_GUIDE: article('leave-setup-guide'),
  MULTI_OUTLET_SCHEDULING: article('multi-outlet-scheduling'),
  PLANNING_YOUR_SCHEDULE: article('planning-your-schedule'),
  PLANNING_YOUR_SCHEDULE_ON_MOBILE: article('planning-your-schedule-on-mobile'),
  PLANNING_YOUR_SCHEDULE_ON_MOBILE_NEW: article('planning-your-schedule-on-mobile-new'),
  REFERRAL_POLICY: article('referral-policy'),
  SCHEDULING: article('planning-your-schedule-on-mobile-new'),
  SCHEDULING_PART_TIMERS: article('scheduling-part-timers'),
  SCHEDULING_WITH_SHIFT_AVAILABILITY_REQUEST: article('scheduling-with-shift-availability-request'),
  SECTION_DETAIL_EDIT: article('section-detail-edit'),
  SECTION_TIMECLOCK_SETTINGS: article('section-timeclock-settings'),
  SHIFTNOTES: article('shift-notes'),
  SYNC_CALENDAR: article('sync-calendar'),
  TIMECLOCK_METHODS: article('timeclock-methods'),
  TIMESHEET_LOCK: article('timesheet-lock'),
  TIMESHEET_ON_MOBILE: article('timesheet-on-mobile'),
  TIMESHEET_ON_WEB: article('timesheet-on-web'),
};
