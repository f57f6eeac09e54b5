import {StyleSheet, View} from 'react-native';
import {modalStyles} from '../modalStyles';
import {RoundedButton} from '../RoundedButton';
import {Text} from '../Text';
import {theme} from '../theme';
import type {TourTooltipProps} from './TourProvider';

interface TourTooltipCardProps extends Pick<TourTooltipProps, 'currentStep'> {
  title?: string;
  /** Without it the user goes on through the control that is shown. */
  buttonText?: string;
  onPress?: () => void;
}

/** The card that explains a control. */
export const TourTooltip = ({currentStep, title, buttonText, onPress}: TourTooltipCardProps) => (
  <View aria-live="polite" style={styles.card}>
    {title ? <Text style={modalStyles.header}>{title}</Text> : null}
    <Text style={styles.text}>{currentStep.text}</Text>
    {buttonText ? <RoundedButton autoLength text={buttonText} onPress={onPress} style={styles.button} /> : null}
  </View>
);

const styles = StyleSheet.create({
  card: {maxWidth: 440, padding: theme.spacing.small, borderRadius: 10, backgroundColor: theme.color.white},
  text: {textAlign: 'center', color: theme.color.gray1},
  button: {marginTop: theme.spacing.mini},
});
