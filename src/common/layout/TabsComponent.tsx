import {HeaderHeightContext} from '@react-navigation/elements';
import {useContext, useEffect, useRef, useState, type ReactNode} from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface Tab {
  /** Also its key. */
  heading: string;
  /** Shown after the heading. */
  badge?: ReactNode;
  tabComponent: ReactNode;
  disabled?: boolean;
}
interface TabsComponentProps {
  tabs: readonly Tab[];
  /** Turns off swiping from tab to tab. */
  locked?: boolean;
  /** Called with the place of the tab that is shown now. */
  onChangeTab?: (change: {i: number}) => void;
}

export const TabsComponent = ({tabs, locked = false, onChangeTab}: TabsComponentProps) => {
  const bar = useRef<ScrollView>(null);
  const barLength = useRef(0);
  const pages = useRef<ScrollView>(null);
  const isSwiping = useRef(false);
  // until the layout tells it: most tabs are as wide as the window
  const [width, setWidth] = useState(useWindowDimensions().width);
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  const [barHeight, setBarHeight] = useState(0);
  // a swipe skips disabled tabs
  const free = tabs.filter(({disabled}) => !disabled);
  const [chosen, setChosen] = useState(free[0]?.heading);
  const place = Math.max(
    free.findIndex(({heading}) => heading === chosen),
    0,
  );
  useEffect(() => pages.current?.scrollTo({x: place * width, animated: false}), [place, width]);
  // the tabs scroll when they don't fit: the chosen one comes to the middle
  const middle = (tabs.indexOf(free[place]!) + 0.5) / tabs.length;
  useEffect(() => bar.current?.scrollTo({x: middle * barLength.current - width / 2}), [middle, width]);

  const show = (tab: Tab | undefined) => {
    if (!tab || tab === free[place]) return;
    setChosen(tab.heading);
    onChangeTab?.({i: tabs.indexOf(tab)});
  };
  /** A swipe counts once its page has come to rest. */
  const settle = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = nativeEvent.contentOffset.x / width;
    const isMoving = Math.abs(page - Math.round(page)) * width >= 1;
    if (!isMoving && isSwiping.current) show(free[Math.round(page)]);
    // nobody has moved the pages: a browser jumps back to the first one when another screen has covered them
    else if (!isMoving && page !== place) pages.current?.scrollTo({x: place * width, animated: false});
    isSwiping.current = isMoving;
  };

  return (
    <View style={styles.view} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={bar}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}
        onContentSizeChange={length => (barLength.current = length)}
        style={styles.bar}
        contentContainerStyle={styles.tabs}
      >
        {tabs.map(tab => {
          const isShown = tab === free[place];
          return (
            <Touchable
              key={tab.heading}
              accessibilityRole="tab"
              aria-selected={isShown}
              disabled={tab.disabled}
              onPress={() => show(tab)}
              style={[styles.tab, isShown && styles.shownTab]}
            >
              <Text style={[styles.heading, isShown && styles.shownHeading, tab.disabled && styles.disabledHeading]}>
                {tab.heading}
              </Text>
              {tab.badge}
            </Touchable>
          );
        })}
      </ScrollView>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        scrollEnabled={!locked}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={settle}
        onMomentumScrollEnd={settle}
      >
        {free.map(({heading, tabComponent}, index) => (
          // screen readers skip the pages that can't be seen
          <View key={heading} aria-hidden={index !== place} style={{width, height: '100%'}}>
            {/* to a form that makes room for the keyboard, the tabs are a part of the header */}
            <HeaderHeightContext value={headerHeight + barHeight}>{tabComponent}</HeaderHeightContext>
          </View>
        ))}
      </ScrollView>
    </View>
  );
};

const {color, fontFamily, fontSizes} = theme;
const styles = StyleSheet.create({
  view: {flex: 1},
  bar: {flexGrow: 0, flexShrink: 0, backgroundColor: color.white},
  tabs: {flexGrow: 1},
  tab: {
    flexGrow: 1,
    flexDirection: 'row',
    gap: 6,
    minHeight: 48,
    paddingVertical: 4,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderColor: color.white,
  },
  shownTab: {borderColor: color.turquoise},
  heading: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.milli},
  shownHeading: {color: color.turquoise},
  disabledHeading: {color: color.gray3},
});
