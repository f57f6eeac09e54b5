import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {EMPTY_IMAGES, EmptyState} from '@/common/placeholders/EmptyState';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {TourZone} from '@/common/tour/TourZone';
import {useAppTour, useDisableAndroidBackOnAppTour} from '@/common/tour/useAppTour';
import {sltIsUnscheduledClockInSent, startUnscheduledClockIn} from '@/store/daily/unscheduledClockIn';
import {sltCanStartAppTour} from '@/store/onboarding/selectors';
import type {Dispatch} from '@/store/storeAccess';
import {ClockInButton} from './clockButtons';

/** Shown on a day without shifts in an organisation that works by a schedule. */
export const EmptyComponent = () => {
  const {t} = useTranslation();
  // a non-breaking space keeps the smile on the same line as the last word
  const subtitle = t('You have no shifts scheduled for today :)').replace(' :)', '\u00a0:)');
  return <EmptyState source={EMPTY_IMAGES.SCHEDULE} subtitle={subtitle} />;
};

/** Shown where nobody works by a schedule: the employee can clock in at any time. */
export const FlexiEmptyState = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const isBusy = useTypedSelector(sltIsUnscheduledClockInSent);
  const isTourGuide = useTypedSelector(sltCanStartAppTour);
  useAppTour(1);
  useDisableAndroidBackOnAppTour();
  return (
    <View style={styles.screen}>
      <Text aria-hidden style={styles.rocket}>
        🚀
      </Text>
      <Text style={styles.question}>{t('Ready to launch your day at work?')}</Text>
      <TourZone
        zone={1}
        isTourGuide={isTourGuide}
        text={
          'All staff will clock-in and out via their Rostiva account, linked to their personal mobile device.\nThis means: no cheating!\n\nTap on the button to clock in!'
        }
        style={styles.button}
      >
        <ClockInButton isBusy={isBusy} onPress={() => dispatch(startUnscheduledClockIn({isFlexiOrg: true}))} />
      </TourZone>
    </View>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.medium},
  rocket: {fontSize: 96, lineHeight: 116},
  question: {textAlign: 'center', fontFamily: fontFamily.bold, fontSize: fontSizes.mega},
  button: {flexDirection: 'row', alignSelf: 'stretch'},
});
