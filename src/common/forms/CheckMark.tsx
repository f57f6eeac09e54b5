import {StyleSheet, View} from 'react-native';
import {Icon} from '../Icon';
import {theme} from '../theme';

interface CheckMarkProps {
  isChecked: boolean;
  color: string;
  size?: number;
}

/** The box of a check box, with a tick in it when that is checked. */
export const CheckMark = ({isChecked, color, size = 24}: CheckMarkProps) => (
  <View
    style={[
      styles.box,
      {width: size, height: size, borderColor: color, backgroundColor: isChecked ? color : theme.color.white},
    ]}
  >
    {isChecked && <Icon name="check" size={size * 0.7} color={theme.color.white} />}
  </View>
);

const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 5},
});
