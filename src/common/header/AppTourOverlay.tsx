import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {sltIsAppTourRunning} from '@/store/onboarding/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';

interface AppTourOverlayProps {
  /** Whether touches are held back here while a tour runs. */
  active?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a guided tour does not allow to touch. */
export const AppTourOverlay = ({active = true, style, children}: AppTourOverlayProps) => {
  const isBlocked = useTypedSelector(sltIsAppTourRunning) && active;
  return (
    <View pointerEvents={isBlocked ? 'none' : 'auto'} style={style}>
      {children}
    </View>
  );
};
