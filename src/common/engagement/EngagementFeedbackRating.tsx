import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {EngagementUserFeedbackRating} from '@/model/userFeedback';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

const faces = {BAD: '🙁', DECENT: '🙂', GOOD: '😄'} as const;

interface RatingProps {
  rating?: EngagementUserFeedbackRating | null;
  onPress: (rating: EngagementUserFeedbackRating) => void;
}

const EngagementFeedbackRatingSelection = ({
  value,
  rating,
  onPress,
}: RatingProps & {value: EngagementUserFeedbackRating}) => {
  const {t} = useTranslation();
  const isChosen = rating === value;
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{checked: isChosen}}
      accessibilityLabel={t(value)}
      onPress={() => onPress(value)}
      style={[styles.choice, isChosen && styles.chosen]}
    >
      <Text aria-hidden style={styles.face}>
        {faces[value]}
      </Text>
      <Text style={[styles.label, isChosen && styles.chosenLabel]}>{t(value)}</Text>
    </Touchable>
  );
};

/** Three faces to choose from, for how the day was. */
export const EngagementFeedbackRating = (props: RatingProps) => (
  <View role="radiogroup" style={styles.row}>
    {Object.values(EngagementUserFeedbackRating).map(value => (
      <EngagementFeedbackRatingSelection key={value} value={value} {...props} />
    ))}
  </View>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', gap: spacing.mini},
  choice: {
    flex: 1,
    maxWidth: 110,
    alignItems: 'center',
    padding: spacing.mini,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: color.gray3,
  },
  chosen: {borderColor: color.turquoise},
  face: {fontSize: 40, lineHeight: 48},
  label: {fontSize: fontSizes.milli, color: color.gray1},
  chosenLabel: {fontFamily: fontFamily.bold, color: color.navy},
});
