import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import type {Language} from '@/model/language';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface LanguageRowProps {
  language: Language;
  isSelected: boolean;
  onPress: () => void;
}

export const LanguageRow = ({language, isSelected, onPress}: LanguageRowProps) => {
  const {t} = useTranslation();
  const color = isSelected ? theme.color.turquoise : theme.color.gray1;
  return (
    <Touchable accessibilityRole="radio" aria-checked={isSelected} onPress={onPress} style={styles.row}>
      <Text style={{color}}>{t(language.name)}</Text>
      {isSelected && <Icon name="check" size={20} color={color} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.gray4,
  },
});
