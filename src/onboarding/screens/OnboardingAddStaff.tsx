import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {OnBoardingBase} from '@/common/layout/OnBoardingBase';
import {AddStaff} from '@/common/staff/AddStaff';
import {theme} from '@/common/theme';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {getUserSectionsAndChangeToDefaultSection} from '@/store/sections/operations';
import type {Dispatch} from '@/store/storeAccess';

/** Lets owners and managers add the first staff of their business. */
export const OnboardingAddStaff = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const params = useScreenParams(OnboardingRoutes.ADD_STAFF);
  // new staff join the current section, which the app has not loaded yet
  useEffect(() => void dispatch(getUserSectionsAndChangeToDefaultSection()), [dispatch]);
  return (
    <OnBoardingBase
      hasHeader
      titleText={t('Add Staff')}
      text={t('Add staff into your company to start scheduling. You can decide to invite them later.')}
      childrenStyle={styles.staff}
    >
      <AddStaff handleNext={() => navigate(OnboardingRoutes.FINISH_SETUP, params)} />
    </OnBoardingBase>
  );
};

const styles = StyleSheet.create({
  // the list of staff has margins of its own
  staff: {alignItems: 'stretch', marginTop: theme.spacing.small, marginHorizontal: -theme.spacing.medium},
});
