/*
 * Draws the top bar of a schedule screen, with the section switcher on the left and the caller's
 * icons on the right, and provides one such icon that leads to the view settings. Both components
 * ask the store whether they apply and draw nothing if not.
 */
import {useIsFocused} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {IconButton} from '@/common/buttons/IconButton';
import {StatusBarSpacer} from '@/common/header/screenAreas';
import {SectionSwitcher} from '@/common/header/SectionSwitcher';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {AppTourOverlay} from '@/common/tour/AppTourOverlay';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltAllowChangeMobileScheduleView} from '@/store/schedule/grid/viewedWeek';
import {sltNonCicoSections} from '@/store/sections/sectionSelectors';

/** Opens the choice between the schedule by employee and by shift. */
export const ViewSettingIcon = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  // The hook stands in the condition but runs on every render, as nothing returns before it.
  if (!useTypedSelector(sltAllowChangeMobileScheduleView)) return null;
  return (
    <IconButton
      name="sliders"
      iconStyle={headerIcon}
      accessibilityLabel={t('Filter Schedule')}
      onPress={() => navigate(ScheduleRoutes.SCHEDULE_SETTING)}
    />
  );
};

interface SectionHeaderProps {
  /** The icons on the right. */
  children: ReactNode;
  /**
   * Takes the full width under the row of switcher and icons; may be left out.
   */
  below?: ReactNode;
}

/** The header of a schedule's first screen. Hidden when none of the user's sections has a schedule. */
export const SectionHeader = ({children, below}: SectionHeaderProps) => {
  const hasSections = useTypedSelector(sltNonCicoSections).length > 0;
  // useIsFocused must stay the left operand: behind the other check it would be skipped whenever
  // there are no sections, and the order of hooks would change. Losing focus unmounts the whole
  // header, so state kept inside it doesn't survive.
  if (!useIsFocused() || !hasSections) return null;
  return (
    <AppTourOverlay style={styles.header}>
      <StatusBarSpacer />
      <View style={styles.row}>
        <SectionSwitcher isSchedulePage />
        <View style={styles.icons}>{children}</View>
      </View>
      {below}
    </AppTourOverlay>
  );
};

const {color, spacing} = theme;
/**
 * Shared so that icons passed in by other screens match. ViewSettingIcon, higher up, reads it only
 * when rendering, after the module has been evaluated.
 */
export const headerIcon = {fontSize: 20, color: color.navy};
const styles = StyleSheet.create({
  header: {backgroundColor: color.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: spacing.mini,
  },
  icons: {flexDirection: 'row'},
});
