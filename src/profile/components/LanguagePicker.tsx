import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useAnswerKey} from '@/common/hooks/useAnswerKey';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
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
      <Touchable
        accessibilityLabel={`${label}: ${name ? t(name) : ''}`}
        onPress={() => navigate(ProfileRoutes.SELECT_LANGUAGE, {languageCode, answerTo})}
        style={styles.box}
      >
        <Text>{name ? t(name) : ''}</Text>
        <Icon name="chevron-down" size={15} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  field: {gap: theme.spacing.tiny},
  label: {marginTop: theme.spacing.mini, color: theme.color.gray1},
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 45,
    paddingHorizontal: theme.spacing.mini,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: theme.color.gray3,
  },
});
