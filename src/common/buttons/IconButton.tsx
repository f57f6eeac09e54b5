import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import type {CustomIcon, CustomIconName} from '../CustomIcon';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable, type TouchableProps} from '../Touchable';

interface BadgeProps {
  /** Shows a dot when there is no content. */
  badgeDisplay?: boolean;
  badgeContent?: string | number;
  badgeStyle?: StyleProp<ViewStyle>;
}

/** A red counter over an icon. */
export const Badge = ({badgeDisplay, badgeContent, badgeStyle}: BadgeProps) =>
  badgeDisplay || badgeContent ? (
    <View style={[styles.badge, !badgeContent && styles.dot, badgeStyle]}>
      {badgeContent ? <Text style={styles.badgeText}>{badgeContent}</Text> : null}
    </View>
  ) : null;

type IconBadgeProps = BadgeProps & {
  small?: boolean;
  iconStyle?: {color?: string; fontSize?: number};
} & ({name: IconName; CustomIcon?: undefined} | {name: CustomIconName; CustomIcon: typeof CustomIcon});

const IconBadge = ({small, iconStyle, badgeDisplay, badgeContent, badgeStyle, ...icon}: IconBadgeProps) => {
  const look = {
    size: iconStyle?.fontSize ?? theme.iconSizes[small ? 'small' : 'regular'],
    color: iconStyle?.color ?? theme.color.black,
  };
  return (
    <View>
      {icon.CustomIcon ? <icon.CustomIcon name={icon.name} {...look} /> : <Icon name={icon.name} {...look} />}
      <Badge badgeDisplay={badgeDisplay} badgeContent={badgeContent} badgeStyle={badgeStyle} />
    </View>
  );
};

type IconButtonProps = IconBadgeProps &
  Pick<
    TouchableProps,
    'onPress' | 'disabled' | 'accessibilityRole' | 'aria-selected' | 'aria-expanded' | 'testID' | 'style'
  > & {
    /** What the button does, for those who can't see the icon. */
    accessibilityLabel: string;
    /** Shown under the icon. */
    children?: ReactNode;
  };

export const IconButton = ({
  onPress,
  disabled,
  accessibilityRole,
  'aria-selected': isSelected,
  'aria-expanded': isOpen,
  accessibilityLabel,
  testID,
  style,
  children,
  ...icon
}: IconButtonProps) => (
  <Touchable
    onPress={onPress}
    disabled={disabled}
    accessibilityRole={accessibilityRole}
    aria-selected={isSelected}
    aria-expanded={isOpen}
    accessibilityLabel={accessibilityLabel}
    aria-valuetext={icon.badgeContent ? String(icon.badgeContent) : undefined}
    testID={testID ?? `IconButton-${icon.name}`}
    style={[styles.button, style]}
  >
    <IconBadge {...icon} />
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  badge: {
    position: 'absolute',
    left: 15,
    bottom: 16,
    minWidth: 18,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color.red,
  },
  dot: {minWidth: 8, width: 8, height: 8, left: 18, bottom: 18, paddingHorizontal: 0, borderRadius: 4},
  badgeText: {fontSize: 10, lineHeight: 14, color: theme.color.white},
});
