import {noop} from '@/core/values';
import {PhoneNumberInput} from '../phone/PhoneNumberInput';
import {ContactSupport} from '../support/ContactSupport';
import {LanguageRow} from './LanguageRow';

export const formSpecimens = {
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
