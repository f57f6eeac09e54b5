import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenParams} from '@/common/hooks/navigation';
import {Icon} from '@/common/Icon';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {sendSpoofingNotification} from '@/store/cico/actions';
import {DailyRoutes} from '@/store/navigation/routes';
import {useBackToDaily} from '../../components/useBackToDaily';

/** Ends a clock action whose position was simulated by another app, and reports it to the service. */
export const SpoofDetectionScreen = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {sectionId, shiftSlotId} = useScreenParams(DailyRoutes.SPOOF_DETECTION);
  const goToDaily = useBackToDaily();
  useEffect(() => {
    dispatch(sendSpoofingNotification.request({sectionId, shiftSlotId}));
  }, [dispatch, sectionId, shiftSlotId]);
  return (
    <KeyboardScreen isBare style={styles.screen}>
      <View style={styles.disc}>
        <Icon name="alert-circle" size={120} color={theme.color.white} />
      </View>
      <Text role="heading" style={styles.title}>
        {t('Fake GPS Location Detected')}
      </Text>
      <Text style={styles.text}>
        {t('Your device is reporting a simulated location. Please turn off any location spoofing tools and try again.')}
      </Text>
      <RoundedButton long text={t('Back to Daily')} onPress={goToDaily} />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  screen: {alignItems: 'center', justifyContent: 'center'},
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 180,
    height: 180,
    borderRadius: 90,
    backgroundColor: theme.color.red,
  },
  title: {textAlign: 'center', fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.giga},
  text: {width: '90%', textAlign: 'center', color: theme.color.gray1},
});
