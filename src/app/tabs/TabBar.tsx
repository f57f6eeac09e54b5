/*
 * Draws the tab bar in place of React Navigation's own, with one set of tabs for managers and
 * supervisors and another for employees. A press runs through `press`, which navigates and, where
 * a guided tour is on, also moves that tour's step in the store. The same tour state decides which
 * buttons are disabled, which tab is marked as a tour zone and whether the overlay is active, so
 * step numbers in these places have to agree.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {CustomIcon, type CustomIconName} from '@/common/CustomIcon';
import {EngagementIcon} from '@/common/engagement/EngagementIcon';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {AppTourOverlay} from '@/common/tour/AppTourOverlay';
import {TourZone, type TourZoneProps} from '@/common/tour/TourZone';
import {useAppTour, useFixedCicoAppTour, useScheduledCicoAppTour} from '@/common/tour/useAppTour';
import {ManagerTabRoutes} from '@/store/navigation/routes';
import {
  updateAppTourCurrentStep,
  updateFixedCicoAppTourCurrentStep,
  updateScheduledCicoAppTourCurrentStep,
} from '@/store/onboarding/actions';
import * as tours from '@/store/onboarding/selectors';
import type {Selector} from '@/store/storeAccess';
import {sltShowUnreadTabBarIndicator} from '@/store/wall/announcementSelectors';

interface TabEntry {
  route: string;
  /**
   * 'engage-unselected' is no CustomIcon name; it makes TabBarButton draw an EngagementIcon.Button
   * instead.
   */
  icon: CustomIconName | 'engage-unselected';
  /** In English. It is translated when it is shown. */
  displayText: string;
  /**
   * Read only for tabs drawn with IconButton: the engagement button is given no badge.
   */
  badgeSelector?: Selector<boolean>;
}

const {STOREFRONT, DAILY, SCHEDULE, TIMESHEET, ENGAGEMENT, PROFILE} = ManagerTabRoutes;
const store: TabEntry = {route: STOREFRONT, icon: 'shop', displayText: 'STORE'};
const daily: TabEntry = {route: DAILY, icon: 'sun', displayText: 'DAILY'};
const schedule: TabEntry = {route: SCHEDULE, icon: 'calendar', displayText: 'SCHEDULE'};
const timesheet: TabEntry = {route: TIMESHEET, icon: 'reward', displayText: 'TIMESHEET'};
const engage: TabEntry = {route: ENGAGEMENT, icon: 'engage-unselected', displayText: 'ENGAGE'};
const more: TabEntry = {
  route: PROFILE,
  icon: 'more',
  displayText: 'MORE',
  badgeSelector: sltShowUnreadTabBarIndicator,
};

interface TabBarButtonProps {
  tab: TabEntry;
  active: boolean;
  disabled?: boolean;
  onPress: () => void;
}
/**
 * Stands in for a missing badgeSelector, so that the selector hook is called on every render, as
 * the rules of hooks demand.
 */
const never = () => false;

const TabBarButton = ({tab, active, disabled, onPress}: TabBarButtonProps) => {
  const {t} = useTranslation();
  const hasBadge = useTypedSelector(tab.badgeSelector ?? never);
  const color = active ? theme.color.turquoise : theme.color.gray1;
  const label = (
    <Text numberOfLines={1} style={[styles.label, {color}]}>
      {t(tab.displayText)}
    </Text>
  );
  const shared = {
    disabled,
    onPress,
    accessibilityRole: 'tab',
    'aria-selected': active,
    accessibilityLabel: t(tab.displayText),
    testID: `IconButton-${tab.icon}`,
  } as const;
  return tab.icon === 'engage-unselected' ? (
    <EngagementIcon.Button {...shared} isSelected={active}>
      {label}
    </EngagementIcon.Button>
  ) : (
    <IconButton
      {...shared}
      CustomIcon={CustomIcon}
      name={tab.icon}
      iconStyle={{fontSize: 24, color}}
      badgeDisplay={hasBadge}
      style={styles.button}
    >
      {label}
    </IconButton>
  );
};

interface TabBarProps extends Pick<BottomTabBarProps, 'navigation' | 'state'> {
  /** Those that the navigator doesn't hold at the moment are left out. */
  tabs: readonly TabEntry[];
}

/** The tabs at the foot of the screen. While a guided tour runs, only the highlighted tab can be pressed. */
const TabBar = ({tabs, navigation, state}: TabBarProps) => {
  const dispatch = useDispatch();
  const {bottom} = useSafeAreaInsets();
  const basicStep = useTypedSelector(tours.sltAppTourCurrentStep);
  const isBasicOn = useTypedSelector(tours.sltCanStartAppTour);
  const isScheduledOn = useTypedSelector(tours.sltIsScheduledCicoAppTourOn);
  const scheduledStep = useTypedSelector(tours.sltScheduledCicoAppTourCurrentStep);
  const isFixedOn = useTypedSelector(tours.sltIsFixedCicoAppTourOn);
  const fixedStep = useTypedSelector(tours.sltFixedCicoAppTourCurrentStep);
  const isClockInTour = isScheduledOn || isFixedOn;
  const isAssigning = useTypedSelector(tours.sltIsAssignShiftAppTourOn);
  // The numbers are those of the zones below: in the basic tour 5 is Store and 7 is Timesheet,
  // while in both clock tours 5 is Timesheet.
  useAppTour(5);
  useAppTour(7);
  useScheduledCicoAppTour(5);
  useFixedCicoAppTour(5);

  const focused = state.routes[state.index];
  // The order comes from `tabs`, not from the navigator. A route name that the navigator doesn't
  // hold drops its tab without an error.
  const shown = tabs.filter(({route}) => state.routes.some(({name}) => name === route));
  const allowedStep = {[STOREFRONT]: 5, [TIMESHEET]: 7};
  // Applies to the basic tour alone. At step 5 only Store is enabled and at step 7 only Timesheet;
  // at step 6 all are disabled, as are tabs without an entry throughout, since undefined never
  // equals a step number. The clock tours disable nothing here and are handled in `press`.
  const isHeldBack = ({route}: TabEntry) => isBasicOn && allowedStep[route as keyof typeof allowedStep] !== basicStep;

  const press = (tab: TabEntry) => {
    const isAgain = focused?.name === tab.route;
    // During a clock tour a press on another tab is received but doesn't navigate, whatever the
    // step.
    if (!isClockInTour || tab.route === TIMESHEET) navigation.navigate(tab.route);
    // Sets 6 outright without looking at the current step. That works because isHeldBack lets
    // Store be pressed only at step 5 of this tour.
    if (tab.route === STOREFRONT && isBasicOn) dispatch(updateAppTourCurrentStep(6));
    if (tab.route !== TIMESHEET) return;
    // A custom tab bar has to emit tabPress itself. React Navigation's stack listens for it and
    // returns to its first screen when its tab is already focused. Only Timesheet does this here,
    // and the result of the event isn't read.
    if (isAgain) navigation.emit({type: 'tabPress', target: focused.key, canPreventDefault: true});
    // At most one tour moves on per press, the basic one first: 7 becomes 8 there, and 5 becomes 6
    // in a clock tour.
    if (isBasicOn) dispatch(updateAppTourCurrentStep(8));
    else if (isScheduledOn) dispatch(updateScheduledCicoAppTourCurrentStep(6));
    else if (isFixedOn) dispatch(updateFixedCicoAppTourCurrentStep(6));
  };

  // Rebuilt on each render because Timesheet's zone depends on the running tour. If the basic tour
  // and a clock tour are on together, it takes the clock tour's 5.
  const zones: Record<string, Omit<TourZoneProps, 'children'>> = {
    [STOREFRONT]: {
      zone: 5,
      isTourGuide: isBasicOn,
      text: 'Tap on the Store button (at the bottom left corner) to track staff hours in real time.',
    },
    [TIMESHEET]: {
      zone: isClockInTour ? 5 : 7,
      isTourGuide: isBasicOn || isClockInTour,
      text: "It is important to stay updated on the things that are changing on the ground.\n\nTap to go to timesheets to view and edit your staff's clock records anywhere you are.",
    },
  };
  const inZone = (route: string, button: ReactNode) => {
    // Store and Timesheet are wrapped in a TourZone even when no tour runs. The wrapper's type
    // thus stays the same when a tour starts, and the button isn't remounted.
    const zone = zones[route];
    return zone ? (
      <TourZone key={route} {...zone} style={styles.tab}>
        {button}
      </TourZone>
    ) : (
      <View key={route} style={styles.tab}>
        {button}
      </View>
    );
  };

  // In a clock tour the overlay is active except at step 5: a scheduled step of 4 gives true, 5
  // gives false. The scheduled step goes before the fixed one if both are on. Outside these tours
  // the shift assignment tour decides.
  return (
    <AppTourOverlay active={isClockInTour ? (isScheduledOn ? scheduledStep : fixedStep) !== 5 : isAssigning}>
      <View role="tablist" style={[styles.bar, {paddingBottom: bottom}]}>
        {shown.map(tab =>
          inZone(
            tab.route,
            <TabBarButton
              tab={tab}
              active={focused?.name === tab.route}
              disabled={isHeldBack(tab)}
              onPress={() => press(tab)}
            />,
          ),
        )}
      </View>
    </AppTourOverlay>
  );
};

type RoleTabBarProps = Omit<TabBarProps, 'tabs'>;
const managerTabs = [store, daily, schedule, timesheet, more];
export const ManagerTabBar = (properties: RoleTabBarProps) => <TabBar tabs={managerTabs} {...properties} />;
/** @alias Supervisors have the same tabs. */
export const SupervisorTabBar = ManagerTabBar;

/**
 * Employees have Engage in place of Store, so the Store branches above don't arise for them. The
 * names come from ManagerTabRoutes, and the employee navigator has to use the same ones or the
 * tabs are filtered out.
 */
const employeeTabs = [daily, schedule, timesheet, engage, more];
export const EmployeeTabBar = (properties: RoleTabBarProps) => <TabBar tabs={employeeTabs} {...properties} />;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: theme.color.gray4,
    backgroundColor: theme.color.white,
  },
  tab: {flex: 1},
  button: {height: 56, gap: 2},
  label: {fontSize: theme.fontSizes.nano, lineHeight: 14},
});
