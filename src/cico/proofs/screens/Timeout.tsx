import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {Icon} from '@/common/Icon';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {clearCicoState} from '@/store/cico/actions';
import {useBackToDaily} from '../../components/useBackToDaily';

/** Tells the employee that the photo of a clock-out was not sent in time. They have to start the clock-out again. */
export const Timeout = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const goToDaily = useBackToDaily();
  useEffect(() => {
    dispatch(clearCicoState());
  }, [dispatch]);
  return (
    <KeyboardScreen>
      <View style={styles.message}>
        <Icon name="alert-circle" size={100} color={theme.color.red} />
        <Text role="heading" style={styles.title}>
          {t('Photo Submission has Expired')}
        </Text>
        <Text style={styles.text}>{t('Your photo submission has expired.\n Please re-initiate clock out.')}</Text>
      </View>
      <RoundedButton long text={t('Close')} onPress={goToDaily} />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  message: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing.small},
  title: {textAlign: 'center', fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.mega},
  text: {textAlign: 'center'},
});
