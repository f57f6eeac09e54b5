import {StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';

/** A small red label that counts mistakes, such as "2 Late". */
export const Pill = ({text, isFilled = false}: {text: string; isFilled?: boolean}) => (
  <View style={[styles.pill, isFilled && styles.filledPill]}>
    <Text style={[styles.pillText, isFilled && styles.filledText]}>{text}</Text>
  </View>
);

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: spacing.tiny,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: color.red,
    backgroundColor: color.white,
  },
  pillText: {fontFamily: fontFamily.semiBold, fontSize: 12, color: color.red},
  filledPill: {backgroundColor: color.red},
  filledText: {color: color.white},
});
