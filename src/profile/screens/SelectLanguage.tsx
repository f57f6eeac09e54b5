import {useRoute, type RouteProp} from '@react-navigation/native';
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {LanguageRow} from '@/common/forms/LanguageRow';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {sltLanguagesSortedByOrder} from '@/store/app/selectors';

type Parameters = {languageCode: string; onChange: (code: string) => void};

/** Hands each choice to the form that opened it, which saves it. */
export const SelectLanguage = () => {
  const {params} = useRoute<RouteProp<{language: Parameters}, 'language'>>();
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
            params.onChange(language.code);
            setChosen(language.code);
          }}
        />
      ))}
    </ScrollView>
  );
};
