import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';

/** The ring beside one of several answers, with a dot in it when that one is chosen. */
export const RadioMark = ({isChosen, disabled = false}: {isChosen: boolean; disabled?: boolean}) => {
  const ink = disabled ? color.gray1 : color.turquoise;
  return (
    <View style={[styles.ring, isChosen && {borderColor: ink}]}>
      {isChosen && <View style={[styles.dot, {backgroundColor: ink}]} />}
    </View>
  );
};

const {color} = theme;
const styles = StyleSheet.create({
  ring: {width: 28, height: 28, padding: 2, borderWidth: 2, borderRadius: 14, borderColor: color.gray3},
  dot: {flex: 1, borderRadius: 10},
});
