import {StyleSheet} from 'react-native';

/** What the heading and the rows of the fixed week share. */
export const columns = StyleSheet.create({
  row: {flexDirection: 'row'},
  // on a narrow phone the fields give way, not the name of the day
  day: {width: '10%', minWidth: 34},
  timing: {width: '65%', flexShrink: 1, paddingHorizontal: 4},
  breakTime: {width: '25%'},
});
