import type {Records} from '../core/entitySlice';
import {entity, normalise, shape} from '../core/normalise';

// The kinds of records, as the service names them: the keys of a normalised reply.
export const weeksSchemaKey = 'Weeks';
export const shiftsSchemaKey = 'Shifts';
export const shiftSlotsSchemaKey = 'ShiftSlots';
export const shiftSlotSchemaKey = 'ShiftSlot';
export const shiftRecordsSchemaKey = 'ShiftRecords';
export const shiftRecordSchemaKey = 'ShiftRecord';
export const clockRecordsSchemaKey = 'ClockRecords';
export const clockInRecordSchemaKey = 'ClockInRecord';
export const clockOutRecordSchemaKey = 'ClockOutRecord';
export const breakRecordsSchemaKey = 'BreakRecords';
export const clockRequestsSchemaKey = 'ClockRequests';
export const workMoreRequestsSchemaKey = 'WorkMoreRequests';
export const editAttendanceRequestsSchemaKey = 'EditAttendanceRequests';
export const shiftRecordDeleteAuditsSchemaKey = 'ShiftRecordDeleteAudits';
export const requestsSchemaKey = 'ShiftAvailabilityRequests';
export const shiftFieldsSchemaKey = 'ShiftFields';
export const shiftFieldResponsesSchemaKey = 'ShiftFieldResponses';
export const workHoursSchemaKey = 'WorkHours';
export const workHoursForTimesheetSchemaKey = 'Workhours';
export const hoursBreakdownSchemaKey = 'ShiftSlotBreakdown';
export const noteSchemaKey = 'Notes';
export const specialRateDatesSchemaKey = 'specialRateDates';
export const weeklyRateDaysSchemaKey = 'weeklyRateDays';
export const oneOffRateDatesSchemaKey = 'oneOffRateDates';
export const sectionsSchemaKey = 'Sections';
export const sectionSchemaKey = 'Section';
export const accessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointSchemaKey = 'AccessPoint';
export const locationsSchemaKey = 'Locations';
export const sectionLocationSchemaKey = 'Location';
export const sectionUsersSchemaKey = 'SectionUsers';
export const sectionUserSchemaKey = 'SectionUser';
export const rolesSchemaKey = 'Roles';
export const roleSchemaKey = 'Role';
export const userRolesSchemaKey = 'UserRoles';
export const usersSchemaKey = 'users';
export const contactsSchemaKey = 'contacts';
export const orgUsersSchemaKey = 'OrgUsers';
export const orgUserDetailsSchemaKey = 'OrgUserDetails';
export const organisationDetailSchemaKey = 'OrganisationDetail';
export const userSettingsSchemaKey = 'UserSettings';
export const dayAvailabilitiesSchemaKey = 'DayAvailabilities';
export const dayAvailabilitiesToSectionsSchemaKey = 'DayAvailabilitiesToSections';
export const sectionSalesStatsSchemaKey = 'sectionSalesStatsByDate';
export const dayOffApplicationsSchemaKey = 'DayOffApplications';
export const dayOffApplicationSchemaKey = 'DayOffApplication';
export const dayOffsSchemaKey = 'DayOffs';
export const dayOffTypesSchemaKey = 'DayOffTypes';
export const dayOffAdjustmentBalanceSchemaKey = 'DayOffAdjustmentBalance';
export const dayOffAdjustmentGroupSchemaKey = 'DayOffAdjustmentGroup';
export const dayOffBalanceAuditItemsSchemaKey = 'DayOffBalanceAuditItems';
export const leavePeriodSummaryAuditItemsSchemaKey = 'LeavePeriodSummaryAuditItems';
export const announcementSchemaKey = 'Announcement';
export const announcementRecipientsSchemaKey = 'AnnouncementRecipients';
export const announcementCountSchemaKey = 'AnnouncementCount';
export const wallPostSchemaKey = 'WallPost';
export const wallPostCommentSchemaKey = 'WallPostComment';
export const wallPostLikeSchemaKey = 'WallPostLike';
export const engagementCoinsSchemaKey = 'EngagementCoins';
export const engagementCoinHistoriesSchemaKey = 'EngagementCoinHistories';
export const engagementRewardRedemptionApplicationsSchemaKey = 'EngagementRewardRedemptionApplications';
export const engagementRewardRedemptionHistoriesSchemaKey = 'EngagementRewardRedemptionHistories';
export const engagementUserFeedbackSchemaKey = 'EngagementUserFeedback';
export const engagementAppraisalReviewCycleSchemaKey = 'AppraisalReviewCycle';
export const engagementAppraisalReviewCycleRevieweeSchemaKey = 'AppraisalReviewCycleReviewees';
export const engagementAppraisalReviewResultSchemaKey = 'AppraisalReviewResult';
export const engagementAppraisalTemplateSchemaKey = 'AppraisalTemplate';
export const engagementAppraisalReviewCycleCollaboratorsSchemaKey = 'AppraisalReviewCycleCollaborators';
export const engagementAppraisalReviewCycleCollaboratorSchemaKey = 'AppraisalReviewCycleCollaborator';
export const engagementAppraisalGoalSchemaKey = 'AppraisalGoal';
export const engagementAppraisalGoalWeightageSchemaKey = 'AppraisalGoalWeightage';
export const engagementAppraisalGoalScoreSchemaKey = 'AppraisalGoalScore';
export const payrollPayrunSchemaKey = 'Payrun';
export const payrollPayrunParticipantSchemaKey = 'PayrunParticipant';

// What nests what. Several schemas may share a kind: they differ in the fields that they take apart.
export const requestSchema = entity(requestsSchemaKey);
export const userRoleSchema = entity(userRolesSchemaKey);
export const roleSchema = entity(rolesSchemaKey, {UserRoles: [userRoleSchema]});
export const clockRecordsSchema = entity(clockRecordsSchemaKey);
export const workMoreRequestSchema = entity(workMoreRequestsSchemaKey);
export const shiftRecordDeleteAuditSchema = entity(shiftRecordDeleteAuditsSchemaKey);
export const organisationDetailSchema = entity(organisationDetailSchemaKey);
export const editAttendanceRequestSchema = entity(editAttendanceRequestsSchemaKey);
export const shiftRecordSchema = entity(shiftRecordsSchemaKey, {
  WorkMoreRequests: [workMoreRequestSchema],
  ShiftRecordDeleteAudits: [shiftRecordDeleteAuditSchema],
  OrganisationDetail: organisationDetailSchema,
  ShiftSlot: entity(shiftSlotSchemaKey),
  EditAttendanceRequests: [editAttendanceRequestSchema],
});
export const shiftSlotSchema = entity(shiftSlotsSchemaKey, {
  Role: roleSchema,
  ClockRecords: [clockRecordsSchema],
  ShiftRecord: shiftRecordSchema,
});
export const shiftSchema = entity(shiftsSchemaKey, {
  ShiftAvailabilityRequests: [requestSchema],
  ShiftSlots: [shiftSlotSchema],
});
export const weekSchema = entity(weeksSchemaKey, {Shifts: [shiftSchema]});
export const shiftWithWeekSchema = entity(shiftsSchemaKey, {
  ShiftAvailabilityRequests: [requestSchema],
  ShiftSlots: [shiftSlotSchema],
  Week: entity(weeksSchemaKey),
});
export const directAssignSchema = entity(shiftSlotsSchemaKey, {
  Role: roleSchema,
  Shift: shiftSchema,
  Roles: [roleSchema],
  ClockRecords: [clockRecordsSchema],
  ShiftRecords: shiftRecordSchema,
});
export const accessPointSchema = entity(accessPointsSchemaKey);
export const locationSchema = entity(locationsSchemaKey);
const sectionRelations = {AccessPoint: accessPointSchema, Location: locationSchema};
const nestedSectionSchema = entity(sectionSchemaKey, sectionRelations);
export const shiftSlotWithShiftSchema = entity(shiftSlotsSchemaKey, {
  Section: nestedSectionSchema,
  OrganisationDetail: organisationDetailSchema,
  Shift: shiftWithWeekSchema,
  Role: roleSchema,
  ShiftRecord: shiftRecordSchema,
});
export const breakRecordSchema = entity(breakRecordsSchemaKey);
export const shiftRecordTimecardSchema = entity(shiftRecordsSchemaKey, {
  ShiftSlot: shiftSlotSchema,
  BreakRecords: [breakRecordSchema],
  ClockInRecord: clockRecordsSchema,
  ClockOutRecord: clockRecordsSchema,
});
export const clockRequestsSchema = entity(clockRequestsSchemaKey);
export const shiftFieldSchema = entity(shiftFieldsSchemaKey);
export const shiftFieldResponsesSchema = entity(shiftFieldResponsesSchemaKey);
export const workHoursSchema = entity(workHoursSchemaKey);
export const workHoursForTimesheetSchema = entity(workHoursForTimesheetSchemaKey);
export const noteSchema = entity(noteSchemaKey);
export const weeklyRateDaysSchema = entity(weeklyRateDaysSchemaKey);
export const oneOffRateDatesSchema = entity(oneOffRateDatesSchemaKey);
export const userSettingSchema = entity(userSettingsSchemaKey);
export const orgUserDetailsSchema = entity(orgUserDetailsSchemaKey);
export const dayAvailabilitiesToSectionsSchema = entity(dayAvailabilitiesToSectionsSchemaKey);
export const dayAvailabilitySchema = entity(dayAvailabilitiesSchemaKey, {
  DayAvailabilitiesToSections: [dayAvailabilitiesToSectionsSchema],
});
export const dayOffsSchema = entity(dayOffsSchemaKey);
export const dayOffApplicationsSchema = entity(dayOffApplicationsSchemaKey, {DayOffs: [dayOffsSchema]});
export const dayOffAdjustmentGroupWithoutBalanceSchema = entity(dayOffAdjustmentGroupSchemaKey);
export const dayOffAdjustmentBalanceWithGroupSchema = entity(dayOffAdjustmentBalanceSchemaKey, {
  DayOffAdjustmentGroup: dayOffAdjustmentGroupWithoutBalanceSchema,
});
export const dayOffApplicationWithAdjustmentsSchema = entity(dayOffApplicationsSchemaKey, {
  DayOffs: [dayOffsSchema],
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
export const dayOffWithAdjustmentSchema = entity(dayOffsSchemaKey, {
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
export const dayOffAdjustmentBalanceSchema = entity(dayOffAdjustmentBalanceSchemaKey);
export const dayOffAdjustmentGroupSchema = entity(dayOffAdjustmentGroupSchemaKey, {
  DayOffAdjustmentBalance: [dayOffAdjustmentBalanceSchema],
});
export const dayOffTypesSchema = entity(dayOffTypesSchemaKey);
export const dayOffBalanceAuditItemsSchema = entity(dayOffBalanceAuditItemsSchemaKey, {
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
export const leavePeriodSummaryAuditItemsSchema = entity(leavePeriodSummaryAuditItemsSchemaKey);
export const announcnementRecipientSchema = entity(announcementRecipientsSchemaKey);
export const announcementSchema = entity(announcementSchemaKey, {
  AnnouncementRecipients: [announcnementRecipientSchema],
});
export const announcementCountSchema = entity(announcementCountSchemaKey, {}, 'announcementId');
export const wallPostSchema = entity(wallPostSchemaKey);
export const wallPostCommentSchema = entity(wallPostCommentSchemaKey);
export const wallPostLikeSchema = entity(wallPostLikeSchemaKey);
export const engagementCoinHistoriesSchema = entity(engagementCoinHistoriesSchemaKey);
export const engagementCoinSchema = entity(engagementCoinsSchemaKey, {
  EngagementCoinHistories: [engagementCoinHistoriesSchema],
});
export const engagementRewardRedemptionApplicationSchema = entity(engagementRewardRedemptionApplicationsSchemaKey);
export const engagementRewardRedemptionHistorySchema = entity(engagementRewardRedemptionHistoriesSchemaKey);
export const engagementAppraisalTemplateSchema = entity(engagementAppraisalTemplateSchemaKey);
export const engagementAppraisalReviewResultSchema = entity(engagementAppraisalReviewResultSchemaKey);
export const engagementAppraisalGoalWeightageSchema = entity(engagementAppraisalGoalWeightageSchemaKey);
export const engagementAppraisalGoalScoreSchema = entity(engagementAppraisalGoalScoreSchemaKey);
export const engagementAppraisalReviewCycleRevieweeSchema = entity(engagementAppraisalReviewCycleRevieweeSchemaKey, {
  AppraisalReviewResult: engagementAppraisalReviewResultSchema,
  AppraisalGoalWeightage: [engagementAppraisalGoalWeightageSchema],
  AppraisalGoalScore: [engagementAppraisalGoalScoreSchema],
});
export const engagementAppraisalReviewCycleSchema = entity(engagementAppraisalReviewCycleSchemaKey, {
  AppraisalTemplate: engagementAppraisalTemplateSchema,
  AppraisalReviewCycleReviewees: [engagementAppraisalReviewCycleRevieweeSchema],
});
export const engagementAppraisalGoalSchema = entity(engagementAppraisalGoalSchemaKey);
export const payrollPayrunSchema = entity(payrollPayrunSchemaKey);
export const payrollPayrunParticipantSchema = entity(payrollPayrunParticipantSchemaKey);

export const weekListSchema = [weekSchema] as const;
export const shiftListSchema = [shiftSchema] as const;
export const accessPointListSchema = [accessPointSchema] as const;
export const dayAvailabilityListSchema = [dayAvailabilitySchema] as const;
export const wallPostListSchema = [wallPostSchema] as const;
export const sectionListSchema = [entity(sectionsSchemaKey, sectionRelations)] as const;
export const sectionUserListSchema = [entity(sectionUsersSchemaKey)] as const;
export const shiftFieldWithResponsesSchema = shape({
  shiftFields: [shiftFieldSchema],
  shiftFieldResponses: [shiftFieldResponsesSchema],
});
export const specialRateDatesSchema = shape({weekends: [weeklyRateDaysSchema], events: [oneOffRateDatesSchema]});
export const timesheetShowSchema = shape({
  DayOffs: [dayOffWithAdjustmentSchema],
  Shifts: shiftListSchema,
  ShiftFields: [shiftFieldSchema],
  ShiftFieldResponses: [shiftFieldResponsesSchema],
  Workhours: [workHoursForTimesheetSchema],
});
export const reportSchema = shape({[sectionSalesStatsSchemaKey]: [entity(sectionSalesStatsSchemaKey, {}, 'date')]});
export const announcementWithCountSchema = shape({announcement: announcementSchema, count: announcementCountSchema});

export const normalizeContactList = <Contact extends {id: string}>(contacts: readonly Contact[]) =>
  normalise(contacts, [entity(contactsSchemaKey)]) as {contacts?: Records<Contact>};
export const normalizeUserList = <User extends {uid: string}>(users: readonly User[]) =>
  normalise(users, [entity(usersSchemaKey, {}, 'uid')]) as {users?: Records<User>};
