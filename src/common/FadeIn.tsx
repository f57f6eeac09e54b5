import {useEffect, useState} from 'react';
import {Animated, type ViewProps} from 'react-native';

/** A view that fades in. It is faintly visible from the start, since screen readers skip what can't be seen. */
export const FadeIn = ({style, ...others}: ViewProps) => {
  const [opacity] = useState(() => new Animated.Value(0.1));
  useEffect(() => {
    const animation = Animated.timing(opacity, {toValue: 1, duration: 150, useNativeDriver: false});
    animation.start();
    return () => animation.stop();
  }, [opacity]);
  return <Animated.View style={[style, {opacity}]} {...others} />;
};
