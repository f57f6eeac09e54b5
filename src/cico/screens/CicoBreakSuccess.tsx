import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {timeDisplay} from '@/core/dates';
import {clearCicoState} from '@/store/cico/actions';
import {breakWish} from '@/store/cico/breakWish';
import {DailyRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {CircleDisplay} from '../components/CircleDisplay';
import {useBackToDaily} from '../components/useBackToDaily';

export const CicoBreakSuccess = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const taken = useScreenParams(DailyRoutes.BREAKSUCCESS);
  const goToDaily = useBackToDaily();
  useEffect(() => {
    dispatch(clearCicoState());
  }, [dispatch]);

  return (
    <KeyboardScreen isBare style={styles.screen}>
      <CircleDisplay buttonText={timeDisplay(momenttz())} descriptionText={breakWish(taken)} />
      <RoundedButton long text={taken.isClockingIn ? t("Let's go") : t('Back to Work!')} onPress={goToDaily} />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  screen: {alignItems: 'center', justifyContent: 'center', gap: theme.spacing.extraLarge},
});
