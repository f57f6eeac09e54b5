import {useTranslation} from 'react-i18next';
import {GenericModal} from '../modals/GenericModal';
import type {Country} from './countries';
import {CountryList} from './CountryList';

interface CountryPickerModalProps {
  closeModal: () => void;
  onChange: (country: Country) => void;
}

/** Lets the user choose the calling code of a phone number. */
export const CountryPickerModal = ({closeModal, onChange}: CountryPickerModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal closeModal={closeModal} scrolls={false} buttonText={t('Cancel')}>
      <CountryList
        onSelect={country => {
          onChange(country);
          closeModal();
        }}
      />
    </GenericModal>
  );
};
