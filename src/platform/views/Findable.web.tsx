import {View} from 'react-native';
import type {FindableProps} from './Findable';

/** Around a field it is a label element: through that one, programs can fill in the field. */
export const Findable = ({label, isField, style, children}: FindableProps) => (
  <View role={isField ? ('label' as never) : undefined} aria-label={label} style={style}>
    {children}
  </View>
);
