import {useRoute, type RouteProp} from '@react-navigation/native';
import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {KeyboardScreen} from '../../../common/layout/KeyboardScreen';
import {RoundedButton} from '../../../common/RoundedButton';
import {timeDisplay} from '../../../core/dates';
import {useTypedSelector} from '../../../core/storeAccess';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {clearCicoState} from '../../state/actions';
import {CircleDisplay} from './CircleDisplay';
import {styles} from './styles';
import {useBackToDaily} from './useBackToDaily';

interface BreakSuccessParams {
  /** The break has begun, not ended. */
  isClockingIn: boolean;
  /** In minutes; 0 where no break was planned. */
  breakDurationRemaining: number;
  breakTimeTaken: number;
}

export const CicoBreakSuccess = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {isClockingIn, breakDurationRemaining, breakTimeTaken} =
    useRoute<RouteProp<{success: BreakSuccessParams}, 'success'>>().params;
  const goToDaily = useBackToDaily();
  useEffect(() => {
    dispatch(clearCicoState());
  }, [dispatch]);

  const wish = () => {
    if (!isClockingIn)
      return t('Hope you had a good rest! \nYou took a {{breakTimeTaken}} mins break', {breakTimeTaken});
    return breakDurationRemaining > 0
      ? t('Have a good break! \nSee you in {{breakDurationRemaining}} mins', {breakDurationRemaining})
      : t('Have a good break! \nSee you later 👋');
  };
  return (
    <KeyboardScreen isBare style={styles.screen}>
      <CircleDisplay buttonText={timeDisplay(momenttz())} descriptionText={wish()} />
      <RoundedButton long text={isClockingIn ? t("Let's go") : t('Back to Work!')} onPress={goToDaily} />
    </KeyboardScreen>
  );
};
