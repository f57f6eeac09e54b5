import {StyleSheet} from 'react-native';

/** The columns that the heading and the rows of the fixed week share. */
export const dailyShiftColumns = StyleSheet.create({
  row: {flexDirection: 'row'},
  // on a narrow phone the fields shrink, but not the name of the day
  day: {width: '10%', minWidth: 34},
  timing: {width: '65%', flexShrink: 1, paddingHorizontal: 4},
  breakTime: {width: '25%'},
});
