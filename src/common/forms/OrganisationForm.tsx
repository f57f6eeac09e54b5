import {useTranslation} from 'react-i18next';
import type {Organisation} from '@/model/organisation';
import {EditProfileForm} from './EditProfileForm';

interface OrganisationFormProps {
  org: Partial<Organisation>;
  /** Told of each change: one field with its new value. */
  updateOrgFields: (change: Partial<Organisation>) => void;
  editable: boolean;
  /** Stands in for a missing picture; without it the organisation's initials do. */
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
