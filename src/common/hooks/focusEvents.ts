import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {screen, type TrackingEventType} from '@/core/analytics';
import {sltAuth} from '@/store/auth/selectors';
import {sltAuthIds, sltOrgAndSectionProperties} from '@/store/profile/selectors';
import {useTypedSelector} from './useTypedSelector';

/** Calls back each time the screen comes into focus. */
export const useOnFocus = (callback: () => void) => {
  const navigation = useNavigation();
  const onFocus = useEffectEvent(callback);
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);
};

/** Tells analytics that a step of a critical flow is on the screen, each time it comes into focus. */
export const useScreenTracking = (screenName: string, trackingEventType: TrackingEventType) => {
  const {phoneNumber} = useTypedSelector(sltAuth);
  const ids = useTypedSelector(sltAuthIds);
  useOnFocus(() => {
    const known = Object.entries({trackingEventType, phoneNumber, ...ids}).filter(([, value]) => value !== undefined);
    screen(screenName, Object.fromEntries(known));
  });
};

interface OnFocusEventsProps {
  screenName?: string;
  /** Called in place of sending the screen's name. */
  onFocusHandler?: () => void;
}
/** Sends the screen's name to analytics whenever it comes into focus. */
export const OnFocusEvents = ({screenName, onFocusHandler}: OnFocusEventsProps) => {
  const properties = useTypedSelector(sltOrgAndSectionProperties);
  useOnFocus(() => {
    if (onFocusHandler) onFocusHandler();
    else if (screenName) screen(screenName, properties);
  });
  return null;
};
