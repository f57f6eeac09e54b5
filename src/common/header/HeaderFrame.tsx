import {useIsFocused} from '@react-navigation/native';
import {useRef, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type TextProps, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconButton} from '../buttons/IconButton';
import {useGoBack} from '../hooks/navigation';
import {OFF_GREY} from '../styleConstants';
import {theme} from '../theme';
import {Typography} from '../Typography';

interface HeaderButtonProps {
  onPress: () => void;
  testID?: string;
}
export const HeaderBackButton = ({onPress, testID}: HeaderButtonProps) => {
  const {t} = useTranslation();
  return <IconButton name="arrow-left" small accessibilityLabel={t('Back')} onPress={onPress} testID={testID} />;
};
export const CloseButton = ({onPress, testID = 'CloseButton'}: HeaderButtonProps) => {
  const {t} = useTranslation();
  return <IconButton name="x" small accessibilityLabel={t('Close')} onPress={onPress} testID={testID} />;
};

export const HeaderTitle = (properties: TextProps) => (
  <Typography.BodyL role="heading" color={theme.color.navy} numberOfLines={2} style={styles.title} {...properties} />
);

/** A tap that follows another one within this time, in milliseconds, is ignored. */
const BURST = 300;
/** Returns a function for a button that is often tapped twice by mistake: it acts at the first tap only. */
export const useFirstTap = (act: () => void) => {
  const last = useRef(-Infinity);
  return () => {
    const now = Date.now();
    const isFirst = now - last.current >= BURST;
    last.current = now;
    if (isFirst) act();
  };
};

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

interface HeaderWithArrowProps extends HeaderWayOut {
  title?: string;
  headerRight?: ReactNode;
  onBack?: () => void;
}
/** A header with no more than a title, a way back and a button. */
export const HeaderWithArrow = ({title, headerRight, onBack, ...wayOut}: HeaderWithArrowProps) => {
  const goBack = useGoBack();
  return (
    <HeaderFrame {...wayOut} onBack={onBack ?? goBack} right={headerRight}>
      <HeaderTitle>{title}</HeaderTitle>
    </HeaderFrame>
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
