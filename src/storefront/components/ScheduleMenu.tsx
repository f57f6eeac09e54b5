import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {timeToFromDiffDisplay, type OrgMomenttz} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {updateStorefrontSelectedShift} from '@/store/storefront/actions';
import {sltNowTabHidden, sltSelectedShiftId, type FilledShift} from '@/store/storefront/daySelectors';

interface ScheduleMenuItemProps {
  menuItem: {id: string; title: string};
  isSelected: boolean;
  selectItem: (id: string) => void;
}
const ScheduleMenuItem = ({menuItem: {id, title}, isSelected, selectItem}: ScheduleMenuItemProps) => (
  <Touchable
    aria-selected={isSelected}
    onPress={() => selectItem(id)}
    style={[styles.item, isSelected && styles.selectedItem]}
  >
    <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
  </Touchable>
);

/** A shift without a name is called by its times. */
const getShiftTitle = ({name, timeStart, timeEnd}: FilledShift, momenttz: OrgMomenttz) =>
  name || timeToFromDiffDisplay(momenttz(timeStart), momenttz(timeEnd));

/** Tabs to choose whom the schedule lists: the staff at this moment, of the whole day, or of one shift. */
export const ScheduleMenu = ({shifts}: {shifts: readonly FilledShift[]}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const selectedId = useTypedSelector(sltSelectedShiftId);
  const isNowHidden = useTypedSelector(sltNowTabHidden);
  const menuItems = [
    ...(isNowHidden ? [] : [{id: 'now', title: t('Now')}]),
    {id: 'all', title: t('All')},
    ...shifts.map(shift => ({id: shift.id, title: getShiftTitle(shift, momenttz)})),
  ];
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.menu}>
      {menuItems.map(menuItem => (
        <ScheduleMenuItem
          key={menuItem.id}
          menuItem={menuItem}
          isSelected={menuItem.id === selectedId}
          selectItem={id => dispatch(updateStorefrontSelectedShift(id))}
        />
      ))}
    </ScrollView>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  menu: {flexGrow: 0, borderBottomWidth: 1, borderColor: color.gray2},
  item: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.regular,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
  selectedItem: {borderColor: color.turquoise},
  title: {fontSize: fontSizes.milli},
  selectedTitle: {fontSize: fontSizes.base, color: color.turquoise},
});
