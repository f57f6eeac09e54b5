import type {ReactNode} from 'react';
import {StyleSheet, View, type TextProps} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Spinner} from './Spinner';

export const FullPageLoader = ({gap, children}: {gap?: number; children?: ReactNode}) => (
  <View style={[styles.page, {gap}]}>
    <Spinner />
    {children}
  </View>
);

export const LoaderTitle = ({style, ...others}: TextProps) => <Text style={[styles.title, style]} {...others} />;
export const LoaderDescription = ({style, ...others}: TextProps) => (
  <Text style={[styles.description, style]} {...others} />
);

const {color, fontFamily, fontSizes, spacing} = theme;
const text = {width: '80%', textAlign: 'center', fontFamily: fontFamily.semiBold} as const;
const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: color.white},
  title: {...text, marginBottom: spacing.tiny, fontSize: fontSizes.kilo, color: color.gray1},
  description: {...text, fontSize: fontSizes.milli, color: color.gray2},
});
