import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import i18n from '@/core/i18n';
import type {Language} from '@/model/language';
import {storePreAuthLanguage} from '@/store/app/actions';
import {sltLanguagesSortedByOrder} from '@/store/app/selectors';
import {ChoiceRow} from '../forms/ChoiceRow';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {GenericModal} from './GenericModal';

interface SelectLanguageModalProps {
  closeModal: () => void;
  selectedLanguageCode?: string;
}

/** Switches the language at once. The choice also holds after the sign-in. */
export const SelectLanguageModal = ({closeModal, selectedLanguageCode}: SelectLanguageModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const languages = useTypedSelector(sltLanguagesSortedByOrder);
  const choose = async (language: Language) => {
    await i18n.changeLanguage(language.code);
    closeModal();
    dispatch(storePreAuthLanguage(language));
  };
  return (
    <GenericModal closeModal={closeModal} title={t('Select language')}>
      {languages.map(language => (
        <ChoiceRow
          key={language.code}
          text={t(language.name)}
          isSelected={language.code === selectedLanguageCode}
          onPress={() => void choose(language)}
        />
      ))}
    </GenericModal>
  );
};
