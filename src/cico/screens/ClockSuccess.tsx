import {useEffect, useEffectEvent} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {TourZone} from '@/common/tour/TourZone';
import {useAppTour} from '@/common/tour/useAppTour';
import {screen, TrackingEventTypes} from '@/core/analytics';
import {timeDisplay} from '@/core/dates';
import {CicoActionTypes, getClockInOrClockOutResult} from '@/store/cico/cicoActionTypes';
import {trackCicoStep} from '@/store/cico/cicoTracking';
import {DailyRoutes} from '@/store/navigation/routes';
import {updateAppTourCurrentStep} from '@/store/onboarding/actions';
import {sltCanStartAppTour} from '@/store/onboarding/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltAuthIds} from '@/store/profile/selectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltLatestClockRecord} from '@/store/timesheet/timecard/clockRecordSelectors';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {CircleDisplay} from '../components/CircleDisplay';
import {DayRating} from '../components/DayRating';
import {useBackToDaily} from '../components/useBackToDaily';

export const ClockSuccess = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {cicoActionType, sectionId, sectionName} = useScreenParams(DailyRoutes.CLOCKSUCCESS);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const recordedTime = useTypedSelector(sltLatestClockRecord)?.time;
  const isOnTour = useTypedSelector(sltCanStartAppTour);
  const ids = useTypedSelector(sltAuthIds);
  const goToDaily = useBackToDaily();
  useAppTour(3);

  const tellAnalytics = useEffectEvent(() => {
    screen('Clock Success', {trackingEventType: TrackingEventTypes.CRITICAL_FLOW_CICO, cicoActionType, ...ids});
    dispatch(trackCicoStep(CICO_EVENTS.CLOCK_SUCCESSFUL));
  });
  useEffect(() => tellAnalytics(), []);

  const goToNextScreen = () => {
    if (isOnTour) dispatch(updateAppTourCurrentStep(4));
    goToDaily();
  };
  return (
    <KeyboardScreen isBare style={styles.screen}>
      <CircleDisplay
        buttonText={timeDisplay(momenttz(recordedTime ?? undefined))}
        descriptionText={getClockInOrClockOutResult(cicoActionType, t('Checked in to'), t('Checked out!'), '')}
        descriptionSubText={sectionName}
        cicoActionType={cicoActionType}
      />
      {cicoActionType === CicoActionTypes.CLOCK_OUT && <DayRating sectionId={sectionId} />}
      <TourZone
        zone={3}
        isTourGuide={isOnTour}
        text="You have now succesfully clocked in! Go back to daily tab to view your record!"
      >
        <RoundedButton long text={t('Back to Daily')} onPress={goToNextScreen} />
      </TourZone>
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  screen: {alignItems: 'center', justifyContent: 'center', gap: theme.spacing.extraLarge},
});
