import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {sltIsAppTourRunning} from '@/store/onboarding/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';

interface AppTourOverlayProps {
  /** False lets touches through even while a tour runs. */
  active?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Its children can't be touched while a guided tour runs. */
export const AppTourOverlay = ({active = true, style, children}: AppTourOverlayProps) => {
  const isBlocked = useTypedSelector(sltIsAppTourRunning) && active;
  return (
    <View pointerEvents={isBlocked ? 'none' : 'auto'} style={style}>
      {children}
    </View>
  );
};
