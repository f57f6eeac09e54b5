import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ClockSupport} from '../support/ClockSupport';
import {Text} from '../Text';
import {theme} from '../theme';

/** Writes a duration like "02:05". */
const toMmSs = (milliseconds: number) => {
  const seconds = Math.floor(milliseconds / 1000);
  return [Math.floor(seconds / 60), seconds % 60].map(part => String(part).padStart(2, '0')).join(':');
};

interface PhotoLayoutProps {
  /** Drawn in a square, as wide as the screen if there is room. */
  picture: ReactNode;
  description: string;
  /** In milliseconds. */
  timeLeft?: number;
  /** Adds a link to the support chat, which opens with this message. */
  supportMessage?: string;
  children: ReactNode;
}

/** On a short screen, the picture leaves this height to the header, the texts and the controls. */
const ROOM_FOR_CONTROLS = 340;

/** A picture with a text and controls below it. */
export const PhotoLayout = ({picture, description, timeLeft, supportMessage, children}: PhotoLayoutProps) => {
  const {width, height} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const size = Math.min(width, Math.max(height - ROOM_FOR_CONTROLS, 200));
  return (
    <ScrollView contentContainerStyle={[styles.screen, {paddingBottom: bottom}]}>
      <View style={[styles.picture, {width: size, height: size}]}>{picture}</View>
      <View style={styles.below}>
        <Text style={styles.description}>{description}</Text>
        {timeLeft !== undefined && (
          <Text role="timer" style={styles.timeLeft}>
            {toMmSs(timeLeft)}
          </Text>
        )}
        {children}
        {supportMessage && <ClockSupport message={supportMessage} />}
      </View>
    </ScrollView>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flexGrow: 1},
  picture: {alignSelf: 'center', overflow: 'hidden', backgroundColor: color.gray5},
  below: {flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: spacing.tiny},
  description: {paddingHorizontal: spacing.tiny, textAlign: 'center', fontSize: fontSizes.milli},
  timeLeft: {fontFamily: fontFamily.bold, fontSize: fontSizes.giga, color: color.red},
});
