import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {openSettings} from '@/core/openSettings';
import {RoundedButton} from '../buttons/RoundedButton';
import {useDelayState} from '../hooks/useDelayState';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';

/** Stands in the camera's place while the user keeps it from the app. */
export const CameraNeeded = () => {
  const {t} = useTranslation();
  // the phone needs a moment to say what the app may do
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
