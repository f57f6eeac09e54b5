/*
 * Merges the handler tables of the single resources into two: one for calls that need a token and
 * one for calls that do not. Keys consist of the method and the path, such as 'GET /claims/own',
 * and have to be unique within a table: when two resources use the same key, the one spread later
 * silently replaces the other.
 */
import type {Resource} from '../resource';
import {accessPoints} from './accessPoints';
import {announcements} from './announcements';
import {appraisals} from './appraisals';
import {attendanceRequests} from './attendanceRequests';
import {auditTrails} from './auditTrails';
import {challenges} from './challenges';
import {cico} from './cico';
import {claims} from './claims';
import {clockRequests} from './clockRequests';
import {dayAvailabilities} from './dayAvailabilities';
import {dayOffApplications} from './dayOffApplications';
import {dayOffBalances} from './dayOffBalances';
import {dayOffs} from './dayOffs';
import {fixedReplies, publicReplies} from './fixedReplies';
import {joinRequests} from './joinRequests';
import {organisations} from './organisations';
import {ownUser} from './ownUser';
import {payslips} from './payslips';
import {requests} from './requests';
import {rewards} from './rewards';
import {roles} from './roles';
import {schedule} from './schedule';
import {sections} from './sections';
import {sectionSales} from './sectionSales';
import {shiftFields} from './shiftFields';
import {shiftRecords} from './shiftRecords';
import {shifts} from './shifts';
import {shiftSlots} from './shiftSlots';
import {signIn, signOut} from './signIn';
import {staff} from './staff';
import {timesheets} from './timesheets';
import {uploads} from './uploads';
import {wall} from './wall';
import {weeks} from './weeks';

/** All calls that need a token. Each file beside this one answers for one resource, and a new one joins here. */
export const resources: Resource = {
  ...accessPoints,
  ...announcements,
  ...appraisals,
  ...attendanceRequests,
  ...auditTrails,
  ...challenges,
  ...cico,
  ...claims,
  ...clockRequests,
  ...dayAvailabilities,
  ...dayOffApplications,
  ...dayOffBalances,
  ...dayOffs,
  ...fixedReplies,
  ...joinRequests,
  ...organisations,
  ...ownUser,
  ...payslips,
  ...requests,
  ...rewards,
  ...roles,
  ...schedule,
  ...sections,
  ...sectionSales,
  ...shiftFields,
  ...shiftRecords,
  ...shifts,
  ...shiftSlots,
  ...signOut,
  ...staff,
  ...timesheets,
  ...uploads,
  ...wall,
  ...weeks,
};
/**
 * Kept apart from the table above because these calls are answered without a token. The modules
 * fixedReplies and signIn each feed both tables, so a handler added there has to go into the
 * export that matches its need for a token.
 */
export const publicResources: Resource = {...publicReplies, ...signIn};
