import {createSelector} from 'reselect';
import i18n from '@/core/i18n';
import {by, groupBy, keyBy, unique} from '@/core/values';
import {
  ALL_SECTIONS,
  AttendanceMethods,
  TimeclockMethods,
  type AttendanceMethod,
  type Section,
  type TimeclockMethod,
} from '@/model/section';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';
import {getContractType} from '@/store/team/users';

/** Stands for all sections of the organisation together. */
export const allSection: Section = {
  id: ALL_SECTIONS,
  get name() {
    return i18n.t('All Sections');
  },
  get tag() {
    return i18n.t('ALL');
  },
};

const getSectionTag = (section?: Section) => section?.tag ?? '';
export const getSectionNamesDisplay = (sections: readonly Section[]) => sections.map(({name}) => name).join(', ');
export const isLoggedInUserSection = (sections: readonly Section[], {id}: Section) =>
  sections.some(section => section.id === id);
/** The section that the app shows until the user chooses one: the first in the order of tags. */
const getDefaultSectionId = (sections: readonly Section[]): string | undefined =>
  [...sections].sort(by(({tag}) => tag))[0]?.id;

const isProvedBy = (method: TimeclockMethod) => (section?: Section) =>
  section?.firstTimeclockMethod === method || section?.secondTimeclockMethod === method;
/** @public */ export const isGPSSection = isProvedBy(TimeclockMethods.GPS);
/** @public */ export const isGeofencedSection = isProvedBy(TimeclockMethods.GEOFENCED);
export const isWifiSection = isProvedBy(TimeclockMethods.WIFI);
/** @public */ export const isPhotoSection = isProvedBy(TimeclockMethods.PHOTO);
/** @public */ export const isQRSection = isProvedBy(TimeclockMethods.QR);

export const isAutoApprove = (method?: AttendanceMethod) => method === AttendanceMethods.AUTO_APPROVE;
const isScheduledAttendance = (method?: AttendanceMethod) => method === AttendanceMethods.SCHEDULE;
export const isScheduledAttendanceSection = (section?: Section) => isScheduledAttendance(section?.attendanceMethod);
export const isFlexiAttendanceSection = (section?: Section) => isAutoApprove(section?.attendanceMethod);
const attendanceMethodTexts = {SCHEDULE: 'Scheduled', AUTO_ASSIGN: 'Fixed', AUTO_APPROVE: 'Flexi'} as const;
export const getAttendanceMethodText = (method?: AttendanceMethod) => (method ? attendanceMethodTexts[method] : '');

export const sltAllSections = ({entities}: RootState) => entities.sections.list;
/** @public */ export const sltSectionLoading = ({entities}: RootState) => entities.sections.isUpdating;
export const sltSectionById = (state: RootState, {sectionId}: {sectionId: string}) => sltAllSections(state)[sectionId];
export const sltSectionNameById = (state: RootState, properties: {sectionId: string}) =>
  sltSectionById(state, properties)?.name ?? '';
export const sltSectionTagById = (state: RootState, properties: {sectionId: string}) =>
  getSectionTag(sltSectionById(state, properties));
export const sltOrgIdBySectionId = (state: RootState, properties: {sectionId: string}) =>
  sltSectionById(state, properties)?.organisationId ?? '';
export const sltSectionsByCurrOrgId = createSelector([sltAllSections, sltCurrOrgId], (sections, orgId) =>
  Object.values(sections).filter(({organisationId}) => organisationId === orgId),
);
export const sltOrgSections = createSelector([sltSectionsByCurrOrgId], sections => keyBy(sections, ({id}) => id));
export const sltIsAllFlexiAttendanceSection = createSelector(
  [sltSectionsByCurrOrgId],
  sections => sections.length > 0 && sections.every(isFlexiAttendanceSection),
);

// Who belongs to which section

/** @public */ export const sltSectionUsersState = ({entities}: RootState) => entities.sectionUsers;
/** @public */ export const sltHasFetchedSectionUsers = (state: RootState) => sltSectionUsersState(state).hasFetched;
export const sltSectionUsersList = (state: RootState) => sltSectionUsersState(state).list;

const noIds: readonly string[] = [];
const mapValues = <In, Out>(map: Readonly<Record<string, In>>, valueOf: (value: In) => Out) =>
  Object.fromEntries(Object.entries(map).map(([key, value]) => [key, valueOf(value)])) as Readonly<Record<string, Out>>;

export const getGroupedUserSections = createSelector([sltSectionUsersList], list =>
  groupBy(Object.values(list), ({userId}) => userId),
);
const getGroupedSectionUsers = createSelector([sltSectionUsersList], list =>
  groupBy(Object.values(list), ({sectionId}) => sectionId),
);
export const sltUserToSectionIds = createSelector([getGroupedUserSections], groups =>
  mapValues(groups, memberships => memberships.map(({sectionId}) => sectionId)),
);
export const getUserIdsInSections = createSelector([getGroupedSectionUsers], groups =>
  mapValues(groups, memberships => memberships.map(({userId}) => userId)),
);
/** Nothing when the section has no member. */
export const sltUserIdsInSection = (state: RootState, {sectionId}: {sectionId: string}) =>
  getUserIdsInSections(state)[sectionId];

// The sections of the signed-in user

export const sltCurrentUserSectionIds = createSelector([sltUserToSectionIds, sltCurrUserId], (sectionIds, userId) =>
  unique(sectionIds[userId ?? ''] ?? noIds),
);
export const sltCurrentUserSections = createSelector(
  [sltSectionsByCurrOrgId, sltCurrentUserSectionIds],
  (sections, ids) => sections.filter(({id}) => ids.includes(id)).sort(by(({name}) => name)),
);
/** The user's contract with the current organisation. The session's record may still hold that with the last one. */
export const sltContractType = ({session, userList}: RootState) =>
  getContractType(userList.contacts[session.user?.uid ?? ''] ?? session.user);

export const sltCurrentActiveUserSections = createSelector([sltCurrentUserSections], sections =>
  sections.filter(({isArchived}) => !isArchived),
);

const attendanceOrder: readonly (AttendanceMethod | undefined)[] = [
  undefined,
  AttendanceMethods.SCHEDULE,
  AttendanceMethods.AUTO_ASSIGN,
  AttendanceMethods.AUTO_APPROVE,
];
/** What the schedule offers. In place of a deactivated section it would show another one. */
export const sltCurrentUserSectionsOrderByAttendanceMethod = createSelector([sltCurrentActiveUserSections], sections =>
  [...sections].sort(by(({attendanceMethod}) => attendanceOrder.indexOf(attendanceMethod))),
);
export const sltCurrentUserSectionsDict = createSelector([sltCurrentActiveUserSections], sections =>
  keyBy(sections, ({id}) => id),
);
/** The sections whose staff follow a weekly schedule. */
export const sltNonCicoSections = createSelector([sltCurrentActiveUserSections], sections =>
  sections.filter(
    ({attendanceMethod}) =>
      attendanceMethod !== AttendanceMethods.AUTO_APPROVE && attendanceMethod !== AttendanceMethods.AUTO_ASSIGN,
  ),
);
export const sltWifiSections = createSelector([sltCurrentUserSections], sections =>
  sections.filter(({firstTimeclockMethod}) => firstTimeclockMethod === TimeclockMethods.WIFI),
);
export const sltHasInvalidWifiSection = (state: RootState) =>
  sltWifiSections(state).some(({AccessPoints}) => !AccessPoints?.length);
export const sltHasNoWifiSections = (state: RootState) => !sltWifiSections(state).length;
export const sltIsUserSectionless = (state: RootState) => !sltCurrentUserSections(state).length;
/** As long as this is false, nobody can be said to be without a section. */
export const sltHasFetchedSections = (state: RootState) =>
  state.entities.sections.hasFetched && sltHasFetchedSectionUsers(state);
export const sltDefaultSectionId = (state: RootState) =>
  getDefaultSectionId(sltCurrentActiveUserSections(state)) ?? getDefaultSectionId(sltCurrentUserSections(state));

export const sltCurrentSectionId = ({profile}: RootState) => profile.currentSection;
export const sltCurrentSection = (state: RootState): Section =>
  sltOrgSections(state)[sltCurrentSectionId(state)] ?? allSection;
export const sltCurrentSectionName = (state: RootState) => sltCurrentSection(state).name;
export const getUserIdsInCurrentSection = (state: RootState) =>
  sltUserIdsInSection(state, {sectionId: sltCurrentSectionId(state)}) ?? noIds;
export const sltManageableUserIdsForCurrentUser = createSelector(
  [sltCurrentUserSectionIds, getUserIdsInSections],
  (sectionIds, userIds) => unique(sectionIds.flatMap(id => userIds[id] ?? noIds)),
);

/** A person's sections, each with the record of their membership. */
export const getSectionsOfUser = createSelector(
  [getGroupedUserSections, sltOrgSections, (_state: RootState, {userId}: {userId: string}) => userId],
  (memberships, sections, userId) =>
    (memberships[userId] ?? []).map(UserSection => ({...sections[UserSection.sectionId], UserSection})),
);
export const getUnionOfUserAndEmployeeSections = createSelector(
  [getSectionsOfUser, sltCurrentUserSections],
  (theirs, own) =>
    keyBy(
      [...theirs.flatMap(({UserSection: _membership, ...section}) => (section.id ? [section as Section] : [])), ...own],
      ({id}) => id,
    ),
);
