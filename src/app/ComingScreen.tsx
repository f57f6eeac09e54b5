import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {EMPTY_IMAGES, EmptyState} from '../common/EmptyState';
import {theme} from '../common/theme';

/** Stands for a feature that the app does not have yet. */
export const ComingScreen = () => {
  const {t} = useTranslation();
  return (
    <View style={styles.screen}>
      <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={t('There is nothing here yet')} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', backgroundColor: theme.color.white},
});
