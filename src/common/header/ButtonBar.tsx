import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {DEPRECATED_OFFWHITE, MEDIUM_GREY} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

export interface ToolbarItem {
  label: string;
  onClick: () => void;
  icon?: IconName;
  /** Whether the panel of the item is open; leave it out for an item without one. */
  open?: boolean;
  active?: boolean;
  disabled?: boolean;
}

const BaseButton = ({
  label,
  onClick,
  icon,
  open,
  active,
  disabled,
  color = theme.color.navy,
  isLast,
}: ToolbarItem & {color?: string; isLast?: boolean}) => {
  const ink = disabled || active === false ? MEDIUM_GREY : color;
  return (
    <Touchable
      onPress={onClick}
      disabled={disabled}
      testID={`BaseButton-${label}`}
      aria-expanded={open}
      style={[styles.button, !isLast && styles.divided]}
    >
      {icon && <Icon name={icon} size={12} color={ink} style={styles.icon} />}
      <Text style={[styles.label, {color: ink}]}>{label}</Text>
      {open !== undefined && <Icon name={open ? 'chevron-up' : 'chevron-down'} size={14} color={ink} />}
    </Touchable>
  );
};

interface ButtonBarProps {
  toolbarItems: readonly ToolbarItem[];
  color?: string;
  /** Fills the bar with the colour and writes on it in white. */
  primary?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The tools of a screen, as a row of equally wide buttons under its header. */
export const ButtonBar = ({toolbarItems, color, primary, style}: ButtonBarProps) => (
  <View style={[styles.bar, style, primary && {backgroundColor: color}]}>
    {toolbarItems.map((item, index) => (
      <BaseButton
        key={item.label}
        {...item}
        color={primary ? 'white' : color}
        isLast={index === toolbarItems.length - 1}
      />
    ))}
  </View>
);

const line = {borderColor: DEPRECATED_OFFWHITE};
const styles = StyleSheet.create({
  bar: {...line, flexDirection: 'row', borderTopWidth: 1, borderBottomWidth: 1, backgroundColor: theme.color.white},
  button: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, padding: 4},
  divided: {...line, borderRightWidth: 1},
  icon: {marginRight: 3},
  label: {flexShrink: 1, textAlign: 'center', fontFamily: theme.fontFamily.bold},
});
