import {api} from '@/core/api';
import type {Records} from '@/core/entitySlice';
import {isLocalFilePath, UPLOAD_TYPE, uploadImage} from '@/core/uploads';
import {keyBy} from '@/core/values';
import type {Organisation, OrganisationDetail, OrganisationFlags} from '@/model/organisation';

export const organisationsApi = {
  list: async (): Promise<Records<Organisation>> => {
    const {data} = await api.get<readonly Organisation[] | undefined>('/orgs');
    return keyBy(data ?? [], ({id}) => id);
  },
  showOwn: async () => (await api.get<Organisation>('/organisation/own')).data,
  /** Returns the organisation with the fields that the service has saved. */
  updateOrg: async (organisation: Partial<Organisation>, orgId: string) => {
    const {name, description, phoneNumber, address, website, photoURL} = organisation;
    const picture =
      photoURL && isLocalFilePath(photoURL) ? await uploadImage(photoURL, UPLOAD_TYPE.ORG, orgId) : photoURL;
    const {data} = await api.put<Partial<Organisation>>(`/organisations/information/${orgId}`, {
      name,
      description,
      phoneNumber,
      address,
      website,
      photoURL: picture,
    });
    return {...organisation, ...data};
  },
  changeOrganisations: async (orgId: string) => {
    await api.post(`/change-org/${orgId}`);
  },
};

export const orgDetailApi = {
  show: async () => (await api.get<OrganisationDetail>('/organisations/details')).data,
  updateChecklistFlag: async (flags: OrganisationFlags) =>
    (await api.patch<OrganisationDetail>('/organisations/details/flags/checklist', flags)).data,
};
