import type {Moment} from 'moment';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {momentutc, timeDurationHMDisplay} from '@/core/dates';
import {useOnAppForeground} from '../hooks/useOnAppForeground';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface StopWatchProps {
  timeStart: Moment;
  descriptionText?: string;
  /** Whether a press stops it, and the next one lets it go on from there. */
  isClickable?: boolean;
}

/** The time since `timeStart`. */
export const StopWatch = ({timeStart, descriptionText = '', isClickable = false}: StopWatchProps) => {
  const [now, setNow] = useState(() => momentutc());
  const [isRunning, setIsRunning] = useState(true);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setNow(time => time.clone().add(1, 'second')), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  // no timer runs in the background
  useOnAppForeground(() => setNow(momentutc()));

  const content = (
    <>
      {/* the phone's clock may be behind the one that took the start */}
      <Text style={styles.time}>{timeDurationHMDisplay(timeStart, now.isBefore(timeStart) ? timeStart : now)}</Text>
      {descriptionText ? <Text style={styles.description}>{descriptionText}</Text> : null}
    </>
  );
  return isClickable ? (
    <Touchable onPress={() => setIsRunning(!isRunning)} style={styles.box}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.box}>{content}</View>
  );
};

const styles = StyleSheet.create({
  box: {
    width: '100%',
    minHeight: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.color.gray3,
    backgroundColor: theme.color.white,
  },
  time: {fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.giga},
  description: {color: theme.fontColors.faded},
});
