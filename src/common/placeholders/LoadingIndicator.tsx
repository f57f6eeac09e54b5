import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Spinner} from './Spinner';

interface LoadingIndicatorProps {
  /** In English: it is translated here. */
  loadingText: string;
  color?: string;
  children?: ReactNode;
}

/** Fills its place with a spinner and a text while something takes a while. */
export const LoadingIndicator = ({loadingText, color, children}: LoadingIndicatorProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.place}>
      <Spinner color={color} />
      <Text style={styles.text}>{t(loadingText)}</Text>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  place: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: theme.spacing.small},
  text: {textAlign: 'center', color: theme.color.gray1},
});
