/*
 * Confirms that a week is published and offers the way back to the list. It gets only the week's
 * start day from the route and derives the displayed range from it. It sends no request of its
 * own: `usePublishWeek` navigates here after the success callback has run.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenParams, useStack} from '@/common/hooks/navigation';
import {EmailSent} from '@/common/pictures/EmailSent';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getWeekRangeYearString} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';

/** The success screen after a week has been published. */
export const SchedulePublish = () => {
  const {t} = useTranslation();
  // Goes back to the first screen of the stack, so the screens passed on the way to publishing are
  // not shown again.
  const {popToTop} = useStack();
  const {start} = useScreenParams(ScheduleRoutes.PUBLISH_SPLASH);
  return (
    <View style={styles.screen}>
      <View>
        <Text role="heading" style={styles.title}>
          {t('Success! You have published the schedule for')}
        </Text>
        <Text style={[styles.title, styles.week]}>{getWeekRangeYearString(start)}</Text>
      </View>
      <EmailSent size={260} />
      <Text style={styles.text}>{t('We have notified your staff of their assigned shifts.')}</Text>
      <RoundedButton text={t('Back to Week List')} onPress={popToTop} />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
/**
 * The week line combines `title` with `week`; the later style adds just the colour, so both lines
 * keep the same font and size.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: spacing.large},
  title: {textAlign: 'center', fontFamily: fontFamily.bold, fontSize: fontSizes.mega},
  week: {color: color.turquoise},
  text: {textAlign: 'center', color: color.gray1},
});
