import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {isLoadingUpdate, useCodePush} from '@/common/hooks/useCodePush';
import {Spinner} from '@/common/placeholders/Spinner';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {buildConfig} from '@/platform/buildConfig';
import {restart} from '@/platform/services/updates';

/** Shows the version that runs. When a newer one has been downloaded, a link starts it. */
export const VersionManagement = () => {
  const {t} = useTranslation();
  const {status} = useCodePush();
  return (
    <View style={styles.block}>
      <Typography.BodyS>{t('Current Version: {{version}}', {version: buildConfig.VERSION})}</Typography.BodyS>
      <View style={styles.update}>
        {isLoadingUpdate(status) && <Spinner size={15} height={15} />}
        {status === 'UPDATE_INSTALLED' && <TextLink text={t('Tap here to update')} onPress={() => void restart()} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: {alignItems: 'center', padding: theme.spacing.regular},
  // keeps its height, so that nothing jumps while the app looks for an update
  update: {height: 44, justifyContent: 'center'},
});
