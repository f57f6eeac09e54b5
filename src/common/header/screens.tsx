import {useNavigation} from '@react-navigation/native';
import {useEffect, type ReactNode} from 'react';
import {ScrollView, StyleSheet, View, type ViewProps} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {SectionTagProps} from '../info/SectionTag';
import {theme} from '../theme';

interface HeaderValues {
  title?: string;
  backButtonPresent?: boolean;
  tabBarVisible?: boolean;
  sectionTagProps?: SectionTagProps;
}

/** Hands the header of the stack what it shows: the screen's route parameters. */
const BaseScreen = ({
  title,
  backButtonPresent = true,
  tabBarVisible = false,
  sectionTagProps,
  children,
}: HeaderValues & {children?: ReactNode}) => {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.setParams({title, backButtonPresent, tabBarVisible, sectionTagProps} as never);
  }, [navigation, title, backButtonPresent, tabBarVisible, sectionTagProps]);
  return children;
};

const screenOf = (Area: typeof View | typeof ScrollView, fills: boolean) => {
  const Screen = ({
    title,
    backButtonPresent,
    tabBarVisible,
    sectionTagProps,
    style,
    ...others
  }: HeaderValues & ViewProps) => (
    <BaseScreen {...{title, backButtonPresent, tabBarVisible, sectionTagProps}}>
      <Area style={[styles.area, fills && styles.filling, style]} {...others} />
    </BaseScreen>
  );
  return Screen;
};
export const ScreenFixed = screenOf(View, true);
export const ScreenScrollable = screenOf(ScrollView, false);

/** For screens that draw their own header area. */
export const StatusBarSpacer = () => (
  <View style={{height: useSafeAreaInsets().top, backgroundColor: theme.color.white}} />
);

const styles = StyleSheet.create({
  area: {maxWidth: '100%', backgroundColor: theme.color.white},
  filling: {flex: 1},
});
