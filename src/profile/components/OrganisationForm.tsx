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
  const fields = [
    {key: 'name', label: t('Organisation Name')},
    {key: 'description', label: t('Description'), hasParagraphs: true},
    {key: 'phoneNumber', label: t('Phone Number'), keyboardType: 'phone-pad'},
    {key: 'address', label: t('Address'), hasParagraphs: true},
    {key: 'website', label: t('Website'), keyboardType: 'url', autoCapitalize: 'none'},
  ] as const;
  return (
    <EditProfileForm
      fields={fields.map(field => ({...field, value: org[field.key] ?? ''}))}
      editable={editable}
      name={org.name}
      photoURL={org.photoURL || fallbackPhoto}
      updateFields={updateOrgFields}
    />
  );
};
