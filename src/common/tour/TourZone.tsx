import {createContext, useContext, useEffect, useRef, useState, type ReactNode, type RefObject} from 'react';
import {useTranslation} from 'react-i18next';
import {View, type LayoutRectangle, type StyleProp, type ViewStyle} from 'react-native';
import {noop} from '@/core/values';

/** A control that a tour highlights, and the text about it. */
export interface TourStep {
  /** The number of the zone. */
  order: number;
  text: string;
}
export interface Spot {
  step: TourStep;
  /** The position of the control on the screen. */
  place: LayoutRectangle;
}

interface Stage {
  view: RefObject<View | null>;
  /** The zone to show. A new object with the same number measures its position again. */
  asked: {zone: number} | undefined;
  light: (spot: Spot | undefined) => void;
}
export const StageContext = createContext<Stage>({view: {current: null}, asked: undefined, light: noop});

export interface TourZoneProps {
  /** The step of the tour at which the control is highlighted. */
  zone: number;
  /** Whether the control is part of the running tour. */
  isTourGuide: boolean;
  /** In English: it is translated here. */
  text: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Marks a control that a guided tour highlights. */
export const TourZone = ({zone, isTourGuide, text, style, children}: TourZoneProps) => {
  const {t} = useTranslation();
  const told = t(text);
  const view = useRef<View>(null);
  const [layout, setLayout] = useState<LayoutRectangle>();
  const {view: stage, asked, light} = useContext(StageContext);
  const isShown = isTourGuide && asked?.zone === zone;

  useEffect(() => {
    if (!isShown || !stage.current) return;
    let isWaiting = true;
    view.current?.measureLayout(stage.current, (x, y, width, height) => {
      if (isWaiting) light({step: {order: zone, text: told}, place: {x, y, width, height}});
    });
    return () => {
      isWaiting = false;
    };
  }, [isShown, asked, layout, stage, light, zone, told]);
  useEffect(() => {
    if (isShown) return () => light(undefined);
  }, [isShown, light]);

  return (
    <View
      ref={view}
      collapsable={false}
      onLayout={isShown ? ({nativeEvent}) => setLayout(nativeEvent.layout) : undefined}
      style={style}
    >
      {children}
    </View>
  );
};
