import {useTranslation} from 'react-i18next';
import type {Organisation} from '@/model/organisation';
import {EditProfileForm} from './EditProfileForm';

interface OrganisationFormProps {
  org: Partial<Organisation>;
  /** Called at each change, with the one field that changed and its new value. */
  updateOrgFields: (change: Partial<Organisation>) => void;
  editable: boolean;
  /** Shown when the organisation has no picture. Without it, the initials are shown. */
  fallbackPhoto?: string;
}

export const OrganisationForm = ({org, updateOrgFields, editable, fallbackPhoto}: OrganisationFormProps) => {
  const {t} = useTranslation();
  const labels = {
    name: t('Organisation Name'),
    description: t('Description'),
    phoneNumber: t('Phone Number'),
    address: t('Address'),
    website: t('Website'),
  };
  const fields = (Object.keys(labels) as (keyof typeof labels)[]).map(key => ({
    key,
    label: labels[key],
    value: org[key] ?? '',
  }));
  return (
    <EditProfileForm
      key={org.id}
      fields={fields}
      editable={editable}
      name={org.name}
      photoURL={org.photoURL || fallbackPhoto}
      updateFields={updateOrgFields}
    />
  );
};
