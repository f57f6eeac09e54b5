/*
 * Draws the paragraphs of the tour modals and builds two introductions from them. A paragraph's
 * English text is also its translation key, and the numbered tag in it becomes a styled text
 * element. The two functions return elements that are translated only when drawn, so a caller can
 * create them once, while its module loads.
 */
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {tourStyles} from './tourStyles';

interface TourParagraphProps {
  /** The words between <2> and </2> stand out. */
  text: string;
  isDuration?: boolean;
}

export const TourParagraph = ({text, isDuration}: TourParagraphProps) => {
  const {t} = useTranslation();
  // The key 2 in `components` matches the tag <2>, so a translation has to keep that number for
  // its words to stand out.
  return (
    <Text style={tourStyles.text}>
      <Trans t={t} i18nKey={text} components={{2: <Text style={[styles.setOff, isDuration && styles.duration]} />}} />
    </Text>
  );
};

/** The introduction to the tours that begin with clocking in. */
export const getTimeTrackingTourStartText = () => (
  <>
    <TourParagraph
      isDuration
      text={'Let’s take you through a simple <2>3-min </2>tutorial to show you how Rostiva works.\n'}
    />
    <TourParagraph text="Firstly, let’s teach you how to <2>clock in</2> to a shift to experience what your staff will be going through daily!" />
  </>
);

export const getAssignShiftTourStartText = () => (
  <>
    <TourParagraph
      isDuration
      text={'Let’s take you through a simple <2>2-min </2>demo to show you how to schedule.\n'}
    />
    <TourParagraph text="Note: Your existing schedule will not be affected by this demo" />
  </>
);

const styles = StyleSheet.create({
  setOff: {fontFamily: theme.fontFamily.semiBold},
  duration: {color: theme.color.turquoise},
});
