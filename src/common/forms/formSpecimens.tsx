import {noop} from '@/core/values';
import {PhoneNumberInput} from '../phone/PhoneNumberInput';
import {ContactSupport} from '../support/ContactSupport';
import {ChoiceRow} from './ChoiceRow';

export const formSpecimens = {
  PhoneNumberInput: () => (
    <>
      <PhoneNumberInput />
      <PhoneNumberInput disabled initialPhoneNumber="+6581000001" />
      <ContactSupport />
      <ContactSupport shouldAskForInfo prefilledMessage="I can't sign in." />
    </>
  ),
  ChoiceRow: () => (
    <>
      <ChoiceRow isSelected text="English" onPress={noop} />
      <ChoiceRow isSelected={false} text="French" onPress={noop} />
    </>
  ),
};
