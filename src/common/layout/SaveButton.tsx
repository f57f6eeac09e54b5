import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Button} from '../buttons/Button';
import {theme} from '../theme';

interface SaveButtonProps {
  isDirty: boolean;
  onPress: () => void;
  text?: string;
}

/** A button that stays in view below a scrolling form. */
export const SaveButton = ({isDirty, onPress, text}: SaveButtonProps) => {
  const {t} = useTranslation();
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.bar, {paddingBottom: bottom + theme.spacing.small}]}>
      <Button text={text ?? t('Save')} disabled={!isDirty} onPress={onPress} style={styles.save} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {paddingTop: theme.spacing.tiny, paddingHorizontal: theme.spacing.medium, backgroundColor: theme.color.white},
  save: {minHeight: 50, borderRadius: 8},
});
