import {useState} from 'react';
import {ScrollView} from 'react-native';
import {LanguageRow} from '@/common/forms/LanguageRow';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {sltLanguagesSortedByOrder} from '@/store/app/selectors';
import {giveAnswer} from '@/store/navigation/answers';
import {ProfileRoutes} from '@/store/navigation/routes';

/** Hands the chosen language to the form that opened this screen. The form saves it. */
export const SelectLanguage = () => {
  const params = useScreenParams(ProfileRoutes.SELECT_LANGUAGE);
  const languages = useTypedSelector(sltLanguagesSortedByOrder);
  const [chosen, setChosen] = useState(params.languageCode);
  return (
    <ScrollView contentContainerStyle={{padding: theme.spacing.regular}}>
      {languages.map(language => (
        <LanguageRow
          key={language.code}
          language={language}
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
