import {StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';

/** A label on a navy box. */
export const BadgeComponent = ({label}: {label: string}) => (
  <View style={styles.badge}>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 80,
    minHeight: 25,
    marginLeft: 5,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: theme.color.navy,
  },
  label: {textAlign: 'center', color: theme.color.white},
});
