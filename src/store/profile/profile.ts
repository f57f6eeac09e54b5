import {plainSlice, when, type Records} from '@/core/entitySlice';
import type {Organisation} from '@/model/organisation';
import {ALL_SECTIONS} from '@/model/section';
import {setSessionToken} from '@/store/auth/actions';
import {changeCurrentSection} from '@/store/sections/actions';
import * as actions from './actions';
import type {AnnouncementForm} from './actions';

interface ProfileState {
  readonly orgs: Records<Organisation>;
  readonly currentOrg: Organisation | null;
  readonly currentSection: string;
  /** The service has been asked to move the user to another organisation. */
  readonly updatingOrgClaim: boolean;
  /** The token of the new organisation is still on its way. */
  readonly orgChanging: boolean;
  readonly updatingOrgFields: boolean;
  /** The phone-number change that waits for its code. */
  readonly changeNumberRequestId: string | null;
  readonly changeNumberLoading: boolean;
  /** The number that the change leads to. */
  readonly requestedPhoneNumber: string;
  readonly newAnnouncementForm: AnnouncementForm;
}

const everybody: AnnouncementForm = {currContractTypes: [], currSectionIds: []};

const initialState: ProfileState = {
  orgs: {},
  currentOrg: null,
  currentSection: ALL_SECTIONS,
  updatingOrgClaim: false,
  orgChanging: false,
  updatingOrgFields: false,
  changeNumberRequestId: null,
  changeNumberLoading: false,
  requestedPhoneNumber: '',
  newAnnouncementForm: everybody,
};

const toggled = <Item>(list: readonly Item[], item: Item) =>
  list.includes(item) ? list.filter(other => other !== item) : [...list, item];

const {changePhoneNumber, verifyChangePhoneNumberPin, cancelChangeNumber} = actions;

export const profile = plainSlice(initialState, [
  when(setSessionToken, () => ({orgChanging: false})),

  when(actions.fetchOrgs.success, (_state, {payload: orgs}) => ({orgs})),
  when(actions.fetchCurrentOrg.success, (_state, {payload: currentOrg}) => ({currentOrg})),
  when(changeCurrentSection, (_state, {payload: currentSection}) => ({currentSection})),

  when(actions.updateOrgClaim.request, () => ({updatingOrgClaim: true, orgChanging: true})),
  when(actions.updateOrgClaim.success, () => ({updatingOrgClaim: false, currentSection: ALL_SECTIONS})),
  when(actions.updateOrgClaim.failure, () => ({updatingOrgClaim: false, orgChanging: false})),

  when(actions.updateOrg.request, () => ({updatingOrgFields: true})),
  when(actions.updateOrg.success, ({orgs, currentOrg}, {payload: {org, currOrgId}}) => ({
    updatingOrgFields: false,
    orgs: {...orgs, [currOrgId]: org},
    currentOrg: currentOrg?.id === currOrgId ? org : currentOrg,
  })),
  when(actions.updateOrg.failure, () => ({updatingOrgFields: false})),

  when(changePhoneNumber.request, (_state, {payload: {newNumber}}) => ({
    changeNumberLoading: true,
    requestedPhoneNumber: newNumber,
  })),
  when(changePhoneNumber.success, (_state, {payload: changeNumberRequestId}) => ({
    changeNumberLoading: false,
    changeNumberRequestId,
  })),
  when(changePhoneNumber.failure, () => ({changeNumberLoading: false, changeNumberRequestId: null})),
  when([verifyChangePhoneNumberPin.request, cancelChangeNumber.request], () => ({changeNumberLoading: true})),
  when([verifyChangePhoneNumberPin.success, cancelChangeNumber.success], () => ({
    changeNumberLoading: false,
    changeNumberRequestId: null,
  })),
  // after a refused code, or a cancel that failed, the code can be entered again
  when([verifyChangePhoneNumberPin.failure, cancelChangeNumber.failure], () => ({changeNumberLoading: false})),

  when(actions.updateAnnouncementFormContractTypes, ({newAnnouncementForm: form}, {payload: contractType}) => ({
    newAnnouncementForm: {...form, currContractTypes: toggled(form.currContractTypes, contractType)},
  })),
  when(actions.updateAnnouncementFormSectionIds, ({newAnnouncementForm: form}, {payload: sectionId}) => ({
    newAnnouncementForm: {...form, currSectionIds: toggled(form.currSectionIds, sectionId)},
  })),
  when(actions.setAnnouncementFormSectionIds, ({newAnnouncementForm: form}, {payload: currSectionIds}) => ({
    newAnnouncementForm: {...form, currSectionIds},
  })),
  when(actions.setAnnouncementForm, (_state, {payload: newAnnouncementForm}) => ({newAnnouncementForm})),
  when(actions.resetAnnouncementForm, () => ({newAnnouncementForm: everybody})),
]);
