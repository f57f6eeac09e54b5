import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {employeeSlides, managerSlides, type IntroSlide} from './introSlides';

interface SlideProps {
  slide: IntroSlide;
  isLast: boolean;
  isBusy: boolean;
  onFinish: () => void;
}

const Slide = ({slide: {title, text, image: Picture}, isLast, isBusy, onFinish}: SlideProps) => {
  const {width} = useWindowDimensions();
  const {top} = useSafeAreaInsets();
  return (
    <View style={[styles.slide, {width, paddingTop: top}]}>
      <View style={styles.skip}>
        {!isLast && <TextLink text="Skip" textStyle={styles.quiet} onPress={isBusy ? undefined : onFinish} />}
      </View>
      <View style={styles.content}>
        <Picture size={Math.min(300, width - 60)} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
        {isLast && <RoundedButton text="LET'S GO" disabled={isBusy} onPress={onFinish} />}
      </View>
    </View>
  );
};

interface IntroDeckProps {
  handleFormSubmit: () => void;
  /** Whether the work that `handleFormSubmit` started is still running. */
  isBusy: boolean;
}

/** Three slides that tell what the app does for its user. */
export const IntroDeck = ({handleFormSubmit, isBusy}: IntroDeckProps) => {
  const slides = useTypedSelector(sltIsManagerOrOwner) ? managerSlides : employeeSlides;
  const {width} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const pages = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const isLast = current === slides.length - 1;
  return (
    <View style={styles.deck}>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        contentContainerStyle={styles.slides}
        onScroll={({nativeEvent}) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {slides.map((slide, index) => (
          <Slide
            key={slide.key}
            slide={slide}
            isLast={index === slides.length - 1}
            isBusy={isBusy}
            onFinish={handleFormSubmit}
          />
        ))}
      </ScrollView>
      <View style={[styles.bar, {marginBottom: bottom + theme.spacing.small}]}>
        {slides.map(({key}, index) => (
          <View key={key} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
        {!isLast && (
          <TextLink
            text="Next"
            onPress={() => pages.current?.scrollTo({x: (current + 1) * width})}
            style={styles.next}
            textStyle={styles.quiet}
          />
        )}
      </View>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  deck: {flex: 1, backgroundColor: color.white},
  slides: {height: '100%'},
  slide: {flexGrow: 1, paddingHorizontal: spacing.large},
  skip: {alignItems: 'flex-end', minHeight: 44},
  content: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.regular},
  title: {textAlign: 'center', fontFamily: fontFamily.bold, fontSize: fontSizes.giga},
  text: {textAlign: 'center', color: color.gray1},
  bar: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.tiny, height: 44},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: color.gray3},
  currentDot: {backgroundColor: color.turquoise},
  next: {position: 'absolute', right: spacing.large},
  quiet: {fontFamily: fontFamily.medium, fontSize: fontSizes.milli, color: color.gray1},
});
