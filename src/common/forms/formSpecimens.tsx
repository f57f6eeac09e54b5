import type {TFunction} from 'i18next';
import {noop} from '@/core/values';
import {PhoneNumberInput} from '../phone/PhoneNumberInput';
import {ContactSupport} from '../support/ContactSupport';
import {EditProfileForm} from './EditProfileForm';
import {LanguageRow} from './LanguageRow';
import {OrganisationForm} from './OrganisationForm';

export const formSpecimens = {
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
  PhoneNumberInput: () => (
    <>
      <PhoneNumberInput />
      <PhoneNumberInput disabled initialPhoneNumber="+6581000001" />
      <ContactSupport />
      <ContactSupport shouldAskForInfo prefilledMessage="I can't sign in." />
    </>
  ),
  LanguageRow: () => (
    <>
      <LanguageRow isSelected language={{code: 'en', name: 'English', order: 1}} onPress={noop} />
      <LanguageRow isSelected={false} language={{code: 'fr', name: 'French', order: 2}} onPress={noop} />
    </>
  ),
};
