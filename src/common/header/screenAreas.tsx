import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View, type ViewProps} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {theme} from '../theme';
import {useHeader} from './useHeader';

interface BaseScreenProps {
  title?: string;
  backButtonPresent?: boolean;
  children?: ReactNode;
}

/** Sets the title and the back button of the screen's header. */
const BaseScreen = ({title, backButtonPresent = true, children}: BaseScreenProps) => {
  useHeader({title, left: backButtonPresent ? undefined : null});
  return children;
};

const screenOf = (Area: typeof View | typeof ScrollView, fills: boolean) => {
  const Screen = ({title, backButtonPresent, style, ...others}: BaseScreenProps & ViewProps) => (
    <BaseScreen title={title} backButtonPresent={backButtonPresent}>
      <Area style={[styles.area, fills && styles.filling, style]} {...others} />
    </BaseScreen>
  );
  return Screen;
};
/** @public A screen that fills the space below the header. */
export const ScreenFixed = screenOf(View, true);
/** @public A screen that scrolls. */
export const ScreenScrollable = screenOf(ScrollView, false);

/** Keeps the phone's status bar free, for screens that draw their own header. */
export const StatusBarSpacer = () => (
  <View style={{height: useSafeAreaInsets().top, backgroundColor: theme.color.white}} />
);

const styles = StyleSheet.create({
  area: {maxWidth: '100%', backgroundColor: theme.color.white},
  filling: {flex: 1},
});
