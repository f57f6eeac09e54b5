import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getHoursAndMinutes} from '@/store/timesheet/hours';

/** Shows the hours ("7h") above the minutes ("30 m"). Without a duration it only keeps their place. */
export const HoursColumn = ({duration}: {duration?: number}) => {
  if (duration === undefined) return <View style={styles.column} />;
  const {hours, minutes} = getHoursAndMinutes(duration);
  return (
    <View style={styles.column}>
      <Text style={styles.hours}>{`${hours}h`}</Text>
      <Text style={styles.minutes}>{`${minutes} m`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  column: {minWidth: 32},
  hours: {fontSize: 18},
  minutes: {fontSize: theme.fontSizes.nano},
});
