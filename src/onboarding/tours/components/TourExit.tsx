import {useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {FadeIn} from '@/common/FadeIn';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {getModalType} from '@/store/app/selectors';
import {skipTour, sltGuidedTour, type GuidedTour} from '@/store/onboarding/guidedTours';
import type {Dispatch} from '@/store/storeAccess';

/** For so many milliseconds there is no link. Usually a tooltip opens before that, and has the same link. */
const PATIENCE = 1500;

const ExitLink = ({tour}: {tour: GuidedTour}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {top} = useSafeAreaInsets();
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return null;
  return (
    <FadeIn style={[styles.place, {top: top + 6}]}>
      <TextLink
        text={t('Skip demo')}
        onPress={() => dispatch(skipTour(tour))}
        style={styles.link}
        textStyle={styles.text}
      />
    </FadeIn>
  );
};

/** A link that ends the tour while no tooltip is shown, for instance because the user works on a screen without one. */
export const TourExit = () => {
  const tour = useTypedSelector(sltGuidedTour);
  const isCovered = useTypedSelector(state => Boolean(getModalType(state)));
  return tour && !isCovered ? <ExitLink tour={tour} /> : null;
};

const styles = StyleSheet.create({
  place: {position: 'absolute', right: theme.spacing.micro},
  link: {paddingHorizontal: theme.spacing.tiny, backgroundColor: theme.color.white},
  // the link shares its line with the screen's title
  text: {fontSize: theme.fontSizes.milli},
});
