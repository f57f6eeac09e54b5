import {useIsFocused} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type TextProps, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {OFF_GREY} from '../styleConstants';
import {theme} from '../theme';
import {Typography} from '../Typography';
import {CloseButton, HeaderBackButton} from './headerButtons';

export const HeaderTitle = (properties: TextProps) =>
  properties.children ? (
    <Typography.BodyL role="heading" color={theme.color.navy} numberOfLines={2} style={styles.title} {...properties} />
  ) : null;

export interface HeaderWayOut {
  backButtonPresent?: boolean;
  /** A cross in place of the arrow. */
  closeButtonPresent?: boolean;
}
interface HeaderFrameProps extends HeaderWayOut {
  onBack: () => void;
  testID?: string;
  /** Replaces the arrow or the cross. */
  left?: ReactNode;
  /** Shown in the middle. */
  children: ReactNode;
  right?: ReactNode;
  /** Shown under the bar. */
  below?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The bar that every header is made of. It is not drawn while another screen covers its own. */
export const HeaderFrame = ({
  backButtonPresent,
  closeButtonPresent,
  onBack,
  testID,
  left,
  children,
  right,
  below,
  style,
}: HeaderFrameProps) => {
  const {top} = useSafeAreaInsets();
  if (!useIsFocused()) return null;
  return (
    <View style={{paddingTop: top, backgroundColor: theme.color.white}}>
      <View style={[styles.bar, style]}>
        <View style={styles.side}>
          {left !== undefined ? (
            left
          ) : backButtonPresent ? (
            <HeaderBackButton onPress={onBack} testID={testID} />
          ) : (
            closeButtonPresent && <CloseButton onPress={onBack} testID={testID} />
          )}
        </View>
        <View style={styles.middle}>{children}</View>
        <View style={[styles.side, styles.right]}>{right}</View>
      </View>
      {below}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    gap: theme.spacing.tiny,
    paddingHorizontal: theme.spacing.tiny,
    borderBottomWidth: 1,
    borderBottomColor: OFF_GREY,
  },
  side: {flexDirection: 'row', minWidth: 52},
  right: {justifyContent: 'flex-end', alignItems: 'center'},
  title: {flexShrink: 1, textAlign: 'center'},
  middle: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
});
