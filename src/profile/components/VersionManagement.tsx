import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {theme} from '../../common/theme';
import {Typography} from '../../common/Typography';
import {buildConfig} from '../../platform/buildConfig';

/** Which version runs. */
export const VersionManagement = () => {
  const {t} = useTranslation();
  return (
    <View style={styles.block}>
      <Typography.BodyS>{t('Current Version: {{version}}', {version: buildConfig.VERSION})}</Typography.BodyS>
    </View>
  );
};

const styles = StyleSheet.create({block: {alignItems: 'center', padding: theme.spacing.regular}});
