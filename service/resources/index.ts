import type {Resource} from '../resource';
import {accessPoints} from './accessPoints';
import {announcements} from './announcements';
import {appraisals} from './appraisals';
import {attendanceRequests} from './attendanceRequests';
import {auditTrails} from './auditTrails';
import {calendar} from './calendar';
import {cico} from './cico';
import {claims} from './claims';
import {clockRequests} from './clockRequests';
import {dayOffs} from './dayOffs';
import {engagement} from './engagement';
import {leave} from './leave';
import {leaveApprovals} from './leaveApprovals';
import {offers} from './offers';
import {onboarding} from './onboarding';
import {organisations} from './organisations';
import {ownUser} from './ownUser';
import {payslips} from './payslips';
import {referral} from './referral';
import {roles} from './roles';
import {sections} from './sections';
import {publicSettings, settings} from './settings';
import {shiftFields} from './shiftFields';
import {shifts} from './shifts';
import {shiftSlots} from './shiftSlots';
import {signIn, signOut} from './signIn';
import {staff} from './staff';
import {startUp} from './startUp';
import {storefront} from './storefront';
import {timesheets} from './timesheets';
import {uploads} from './uploads';
import {wall} from './wall';
import {weekPlanning} from './weekPlanning';
import {weeks} from './weeks';

/** A new resource joins here. */
export const resources: Resource = {
  ...accessPoints,
  ...announcements,
  ...appraisals,
  ...attendanceRequests,
  ...auditTrails,
  ...calendar,
  ...cico,
  ...claims,
  ...clockRequests,
  ...dayOffs,
  ...engagement,
  ...leave,
  ...leaveApprovals,
  ...offers,
  ...onboarding,
  ...organisations,
  ...ownUser,
  ...payslips,
  ...referral,
  ...roles,
  ...sections,
  ...settings,
  ...shiftFields,
  ...shifts,
  ...shiftSlots,
  ...signOut,
  ...staff,
  ...startUp,
  ...storefront,
  ...timesheets,
  ...uploads,
  ...wall,
  ...weekPlanning,
  ...weeks,
};
export const publicResources: Resource = {...publicSettings, ...signIn};
