import {StyleSheet} from 'react-native';

/** What the heading and the rows of the fixed week share. */
export const columns = StyleSheet.create({
  row: {flexDirection: 'row'},
  day: {width: '10%'},
  timing: {width: '65%'},
  breakTime: {width: '25%'},
});
