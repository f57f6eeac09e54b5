import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import type {DateKey} from '@/core/dates';
import type {RootState} from '@/store/rootReducer';
import {sltIsOneOffRateDate, sltIsWeeklyRateDay} from '@/store/timesheet/specialRateSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {SectionTag} from '../info/SectionTag';
import {Text} from '../Text';
import {theme} from '../theme';

interface OfDay {
  dateKey: DateKey;
  sectionId: string;
}

/** Returns why a day has special pay in the section. An event counts before a weekend. */
const sltRate = (properties: OfDay) => (state: RootState) => {
  if (sltIsOneOffRateDate(state, properties)) return 'EVENT';
  return sltIsWeeklyRateDay(state, properties) ? 'WEEKEND' : undefined;
};

/** Shows an outlet's tag, with a mark on days with special pay. */
export const SectionWithRateLabel = ({sectionTag, ...day}: OfDay & {sectionTag: string}) => {
  const rate = useTypedSelector(sltRate(day));
  if (!sectionTag) return null;
  const mark = rate && (
    <View style={styles.mark}>
      <Text style={styles.markText}>{rate[0]}</Text>
    </View>
  );
  return <SectionTag label={sectionTag} rateLabel={mark} />;
};

interface SpecialRateLabelProps extends OfDay {
  isShortForm?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}
export const SpecialRateLabel = ({isShortForm, onPress, style, textStyle, ...day}: SpecialRateLabelProps) => {
  const rate = useTypedSelector(sltRate(day));
  return rate ? (
    <View onTouchEnd={onPress} style={[styles.pill, isShortForm && styles.shortPill, style]}>
      <Text style={[styles.pillText, textStyle]}>{isShortForm ? rate[0] : rate}</Text>
    </View>
  ) : null;
};

/** Says in a word why the day has special pay. */
export const SpecialRateLabelName = ({textStyle, ...day}: OfDay & {textStyle?: StyleProp<TextStyle>}) => {
  const {t} = useTranslation();
  const rate = useTypedSelector(sltRate(day));
  return rate ? <Text style={textStyle}>{rate === 'EVENT' ? t('Event') : t('Weekend')}</Text> : null;
};

const {color, fontSizes} = theme;
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: -8,
    right: -6,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.turquoise,
  },
  markText: {fontSize: fontSizes.nano, lineHeight: 14, color: color.white},
  pill: {
    width: 80,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.turquoise,
  },
  shortPill: {width: 25},
  pillText: {fontSize: fontSizes.milli, color: color.white},
});
