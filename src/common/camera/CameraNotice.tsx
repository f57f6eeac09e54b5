import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '../buttons/RoundedButton';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';

interface CameraNoticeProps {
  text: string;
  buttonText: string;
  onPress: () => void;
}

/** Says in place of the camera's picture why there is none, with a button that helps. */
export const CameraNotice = ({text, buttonText, onPress}: CameraNoticeProps) => (
  <View style={styles.place}>
    <Icon name="camera-off" size={48} color={theme.color.gray2} />
    <Text style={styles.text}>{text}</Text>
    <RoundedButton text={buttonText} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.small,
    padding: theme.spacing.medium,
    backgroundColor: theme.color.white,
  },
  text: {textAlign: 'center'},
});
