import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';

export interface FindableProps {
  /** The name by which programs look for the control. It is the same in every language. */
  label?: string;
  /** Whether the control is a text field. */
  isField?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Holds a control that programs must find. Screen readers pass over this view and speak the text of the control.
 * Without `importantForAccessibility` the phone would leave the view out.
 */
export const Findable = ({label, style, children}: FindableProps) => (
  <View accessible={false} importantForAccessibility="no" accessibilityLabel={label} style={style}>
    {children}
  </View>
);
