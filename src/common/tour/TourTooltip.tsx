import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '../buttons/RoundedButton';
import {modalStyles} from '../modals/modalStyles';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';
import type {TourTooltipProps} from './TourProvider';

interface TourTooltipCardProps extends Pick<TourTooltipProps, 'currentStep'> {
  title?: string;
  /** Without it, the user continues by pressing the highlighted control. */
  buttonText?: string;
  onPress?: () => void;
  /** The text of the link that ends the tour. */
  exitText?: string;
  onExit?: () => void;
}

/** A card that explains the highlighted control. */
export const TourTooltip = ({currentStep, title, buttonText, onPress, exitText, onExit}: TourTooltipCardProps) => (
  <View aria-live="polite" style={styles.card}>
    {title ? <Text style={modalStyles.header}>{title}</Text> : null}
    <Text style={styles.text}>{currentStep.text}</Text>
    {buttonText ? <RoundedButton autoLength text={buttonText} onPress={onPress} style={styles.button} /> : null}
    {exitText ? <TextLink text={exitText} textStyle={styles.exit} onPress={onExit} style={styles.exitLink} /> : null}
  </View>
);

const styles = StyleSheet.create({
  card: {
    maxWidth: 440,
    padding: theme.spacing.small,
    borderRadius: 10,
    backgroundColor: theme.color.white,
    boxShadow: '0 1px 5px rgba(0,0,0,0.2)',
  },
  text: {textAlign: 'center', color: theme.color.gray1},
  exit: {fontFamily: theme.fontFamily.medium, color: theme.color.gray1},
  exitLink: {marginBottom: -theme.spacing.mini},
  button: {marginTop: theme.spacing.mini},
});
