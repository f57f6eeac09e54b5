import type {Resource} from '../resource';
import {announcements} from './announcements';
import {attendanceRequests} from './attendanceRequests';
import {auditTrails} from './auditTrails';
import {cico} from './cico';
import {claims} from './claims';
import {clockRequests} from './clockRequests';
import {dayOffs} from './dayOffs';
import {engagement} from './engagement';
import {leave} from './leave';
import {offers} from './offers';
import {onboarding} from './onboarding';
import {organisations} from './organisations';
import {ownUser} from './ownUser';
import {payslips} from './payslips';
import {roles} from './roles';
import {sections} from './sections';
import {publicSettings, settings} from './settings';
import {shiftFields} from './shiftFields';
import {shifts} from './shifts';
import {shiftSlots} from './shiftSlots';
import {signIn, signOut} from './signIn';
import {staff} from './staff';
import {startUp} from './startUp';
import {timesheets} from './timesheets';
import {uploads} from './uploads';
import {wall} from './wall';
import {weekPlanning} from './weekPlanning';
import {weeks} from './weeks';

/** A new resource joins here. */
export const resources: Resource = {
  ...announcements,
  ...attendanceRequests,
  ...auditTrails,
  ...cico,
  ...claims,
  ...clockRequests,
  ...dayOffs,
  ...engagement,
  ...leave,
  ...offers,
  ...onboarding,
  ...organisations,
  ...ownUser,
  ...payslips,
  ...roles,
  ...sections,
  ...settings,
  ...shiftFields,
  ...shifts,
  ...shiftSlots,
  ...signOut,
  ...staff,
  ...startUp,
  ...timesheets,
  ...uploads,
  ...wall,
  ...weekPlanning,
  ...weeks,
};
export const publicResources: Resource = {...publicSettings, ...signIn};
