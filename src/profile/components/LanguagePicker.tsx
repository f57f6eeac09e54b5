import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {BoxButton} from '@/common/buttons/BoxButton';
import {useNavigate} from '@/common/hooks/navigation';
import {useAnswerKey} from '@/common/hooks/useAnswerKey';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {sltLanguages} from '@/store/app/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';

interface LanguagePickerProps {
  label: string;
  languageCode: string;
  onChange: (code: string) => void;
}

export const LanguagePicker = ({label, languageCode, onChange}: LanguagePickerProps) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const answerTo = useAnswerKey(onChange);
  const name = useTypedSelector(sltLanguages)[languageCode]?.name;
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <BoxButton
        label={label}
        text={name ? t(name) : ''}
        icon="chevron-down"
        onPress={() => navigate(ProfileRoutes.SELECT_LANGUAGE, {languageCode, answerTo})}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  field: {gap: theme.spacing.tiny},
  label: {marginTop: theme.spacing.mini, color: theme.color.gray1},
});
