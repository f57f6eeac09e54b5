import type {TFunction} from 'i18next';
import {noop} from '@/core/values';
import {EditProfileForm} from './EditProfileForm';
import {OrganisationForm} from './OrganisationForm';

export const profileSpecimens = {
  EditProfileForm: ({t}: {t: TFunction}) => (
    <EditProfileForm
      editable
      name="Siti Rahman"
      header={t('Personal Details')}
      fields={[
        {key: 'firstName', label: t('First Name'), value: 'Siti'},
        {key: 'phoneNumber', label: t('Phone Number'), value: '+65 8100 0003'},
        {key: 'languageCode', label: t('Language'), value: 'en'},
      ]}
      updateFields={noop}
      navigateToChangePhoneNumber={noop}
    />
  ),
  OrganisationForm: () => (
    <OrganisationForm editable={false} org={{id: 'kopi', name: 'Kopi Corner'}} updateOrgFields={noop} />
  ),
};
