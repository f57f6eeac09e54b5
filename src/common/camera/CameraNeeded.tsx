import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {openSettings} from '@/core/openSettings';
import {RoundedButton} from '../buttons/RoundedButton';
import {useDelayState} from '../hooks/useDelayState';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';

/** Shown in place of the camera's picture while the app may not use the camera. */
export const CameraNeeded = () => {
  const {t} = useTranslation();
  // the phone takes a moment to tell whether the app may use it
  const isRefused = useDelayState(1000);
  return (
    <View style={styles.place}>
      {isRefused && (
        <>
          <Icon name="camera-off" size={48} color={theme.color.gray2} />
          <Text style={styles.text}>{t('Open Settings to give permission for us to access your camera.')}</Text>
          <RoundedButton text={t('Open Settings')} onPress={openSettings} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.small,
    padding: theme.spacing.medium,
  },
  text: {textAlign: 'center'},
});
