import {View} from 'react-native';

/** An empty strip. It is 8 high between lines, 20 between components and 12 between list rows. */
export const Spacer = ({component, list}: {component?: boolean; list?: boolean}) => (
  <View style={{height: (list && 12) || (component && 20) || 8}} />
);
