import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView} from 'react-native';
import {ChoiceRow} from '@/common/forms/ChoiceRow';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {sltLanguagesSortedByOrder} from '@/store/app/selectors';
import {giveAnswer} from '@/store/navigation/answers';
import {ProfileRoutes} from '@/store/navigation/routes';

/** Hands the chosen language to the form that opened this screen. The form saves it. */
export const SelectLanguage = () => {
  const {t} = useTranslation();
  const params = useScreenParams(ProfileRoutes.SELECT_LANGUAGE);
  const languages = useTypedSelector(sltLanguagesSortedByOrder);
  const [chosen, setChosen] = useState(params.languageCode);
  return (
    <ScrollView contentContainerStyle={{padding: theme.spacing.regular}}>
      {languages.map(language => (
        <ChoiceRow
          key={language.code}
          text={t(language.name)}
          isSelected={language.code === chosen}
          onPress={() => {
            giveAnswer(params.answerTo, language.code);
            setChosen(language.code);
          }}
        />
      ))}
    </ScrollView>
  );
};
