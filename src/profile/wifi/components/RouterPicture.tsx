/*
 * Draws a fixed router icon over a disc that grows and fades in an endless loop. One animated
 * value drives both scale and opacity, so the two can't drift apart.
 */
import {useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';

/** An animated picture of a router that sends out waves. */
export const RouterPicture = () => {
  // The initialiser runs once, so a new render keeps the same value and doesn't restart the wave.
  const [spread] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.loop(Animated.timing(spread, {toValue: 1, duration: 1800, useNativeDriver: false}));
    animation.start();
    // Without this the endless loop would go on after the picture is gone.
    return () => animation.stop();
  }, [spread]);
  // At 0.5 the wave has opacity 0.4 and scale 0.75. At 1 it is fully transparent, which hides the
  // jump back to the start.
  const wave = {
    opacity: spread.interpolate({inputRange: [0, 1], outputRange: [0.8, 0]}),
    transform: [{scale: spread.interpolate({inputRange: [0, 1], outputRange: [0.5, 1]})}],
  };
  return (
    <View aria-hidden style={styles.picture}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.wave, wave]} />
      <View style={styles.router}>
        <Icon name="wifi" size={44} color={theme.color.white} />
      </View>
    </View>
  );
};

const {color} = theme;
/**
 * The radii follow from this: the wave is 180 wide with radius 90 and the router 90 wide with
 * radius 45, so both are circles.
 */
const SIZE = 180;
const styles = StyleSheet.create({
  picture: {alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE},
  wave: {borderRadius: SIZE / 2, backgroundColor: color.turquoise2},
  router: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE / 2,
    height: SIZE / 2,
    borderRadius: SIZE / 4,
    backgroundColor: color.turquoise,
  },
});
