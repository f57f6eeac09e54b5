import {View} from 'react-native';

/** An empty strip: between lines, components or list rows. */
export const Spacer = ({component, list}: {component?: boolean; list?: boolean}) => (
  <View style={{height: (list && 12) || (component && 20) || 8}} />
);
