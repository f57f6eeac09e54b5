import {useCallback, useMemo, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserAvatarWithDayInfo} from '@/common/avatars/UserAvatarWithDayInfo';
import {Divider} from '@/common/Divider';
import {SearchField} from '@/common/forms/SearchField';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {useAssignShiftAppTour} from '@/common/tour/useAppTour';
import {Typography} from '@/common/Typography';
import {isAllDay, timeToFromDisplay, type DateKey} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {directAssignShift} from '@/store/schedule/actions';
import {checkClashAgainstShiftTiming} from '@/store/schedule/assigning/weekClashes';
import {sltDayAvailabilityForUserOnDateInSection} from '@/store/schedule/employee/availabilitySelectors';
import {mondayOf} from '@/store/schedule/employee/batches';
import {sltRolesByAssignedUserRoles} from '@/store/schedule/grid/viewedWeek';
import {sltShiftsByDay, sltShiftSlotsByDayForUser} from '@/store/schedule/grid/weekSlots';
import {sltShiftCategoriesList} from '@/store/schedule/shifts/shiftCategorySelectors';
import {checkAssignedShiftAgainstShiftTiming} from '@/store/schedule/shifts/shiftHelpers';
import {sltIsShiftSlotsUpdating} from '@/store/schedule/shifts/shiftSlotSelectors';
import {validateBreak, validateHasRoles} from '@/store/schedule/shifts/shiftValidation';
import {sltWeekWithEntities} from '@/store/schedule/weeks/weekSelectors';
import {createShiftFormState} from '../../shifts/components/shiftForm';
import {ShiftForm} from '../../shifts/components/ShiftForm';
import {useCreateShifts} from '../../shifts/components/useCreateShifts';
import {filterShift, getOfferedShifts, weekdayIndexOf} from './existingShifts';
import {RoleRadioButtonList} from './RoleRadioButtonList';
import {ShiftListItem} from './ShiftListItem';
import {useIsKeyboardShown} from './useIsKeyboardShown';

interface ExistingShiftListProps {
  dateKey: DateKey;
  /** Who is placed; empty while somebody of another section is still to be chosen. */
  userId: string;
  isSupportStaff?: boolean;
}

/** Places a person on a shift of the week, or on a new one where there is none. */
export const ExistingShiftList = ({dateKey, userId, isSupportStaff = false}: ExistingShiftListProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const isKeyboardShown = useIsKeyboardShown();
  useAssignShiftAppTour(3);

  const momenttz = useTypedSelector(makeOrgMomenttz);
  const shiftsByDay = useTypedSelector(sltShiftsByDay);
  const categories = useTypedSelector(sltShiftCategoriesList);
  const isAssigning = useTypedSelector(sltIsShiftSlotsUpdating);
  const slots = useTypedCachedSelector(sltShiftSlotsByDayForUser, {userId});
  const roles = useTypedCachedSelector(sltRolesByAssignedUserRoles, {userId});
  const week = useTypedCachedSelector(sltWeekWithEntities, {dateKey: mondayOf(dateKey)});
  const dayAvailability = useTypedCachedSelector(sltDayAvailabilityForUserOnDateInSection, {dateKey, userId});

  const [selectedShiftId, setSelectedShiftId] = useState<string>();
  const [chosenRoleId, setSelectedRoleId] = useState<string>();
  const selectedRoleId = chosenRoleId ?? roles[0]?.role.id;
  const [query, setQuery] = useState(() => {
    if (!dayAvailability || isAllDay(dayAvailability, momenttz)) return '';
    const [start, end] = dayAvailability.availabilityRange;
    return timeToFromDisplay(momenttz(start), momenttz(end));
  });
  const [shiftFormState, setShiftFormState] = useState(() => createShiftFormState(momenttz, dateKey, dayAvailability));
  const {create, isSending} = useCreateShifts();

  const offered = useMemo(
    () => getOfferedShifts(shiftsByDay.currSectionShiftsByDays, dateKey, categories, momenttz),
    [shiftsByDay, dateKey, categories, momenttz],
  );
  const shown = useMemo(() => {
    const context = {shiftsByDay, shiftSlotsByDayForUser: slots, dateKey, momenttz};
    return offered
      .filter(shift => !checkAssignedShiftAgainstShiftTiming({...context, shift}))
      .filter(filterShift(query, momenttz));
  }, [offered, shiftsByDay, slots, dateKey, momenttz, query]);

  // a colleague may delete the shift while its role is being chosen
  const isSelectedOffered = offered.some(({id}) => id === selectedShiftId);

  const selectShift = useCallback((shiftId: string) => {
    setSelectedRoleId(undefined);
    setSelectedShiftId(held => (held === shiftId ? undefined : shiftId));
  }, []);

  const handleAssign = () => {
    if (!selectedShiftId || !selectedRoleId) return;
    const seat = {shiftId: selectedShiftId, roleId: selectedRoleId};
    if (isSupportStaff) navigate(ScheduleRoutes.SELECT_SUPPORT_STAFF, {dateKey, ...seat});
    else dispatch(directAssignShift.request({...seat, userId, date: dateKey}));
  };
  const handleCreateShift = () =>
    create(validateHasRoles(shiftFormState.selectedRoles) ?? validateBreak(shiftFormState.breakTime), shiftFormState, {
      userId,
      isSupportStaff,
      navigateOnShiftCreation: true,
    });

  const person = (
    <>
      <View style={styles.person}>
        <UserAvatarWithDayInfo {...{userId, dateKey, dayAvailability, isSupportStaff}} />
      </View>
      <Divider />
    </>
  );
  const heading = (
    <Typography.LabelM>
      {isSupportStaff ? t('ASSIGN SUPPORT STAFF FROM OTHER SECTION') : t('SELECT A SHIFT')}
    </Typography.LabelM>
  );
  const emptyText = <Text style={styles.empty}>{t('No existing shift. Start creating a shift below!')}</Text>;

  if (!offered.length)
    return (
      <View style={styles.screen}>
        {person}
        <KeyboardScreen>
          {heading}
          {emptyText}
          <Divider />
          <Typography.LabelM>{t('CREATE NEW SHIFT')}</Typography.LabelM>
          <ShiftForm
            {...{shiftFormState, setShiftFormState, dateKey, userId}}
            weekStart={mondayOf(dateKey)}
            isEmployeeScheduling
            hideButton
          />
        </KeyboardScreen>
        <ActionBar text={t('Create')} isBusy={isAssigning || isSending} onPress={() => void handleCreateShift()} />
      </View>
    );
  return (
    <View style={styles.screen}>
      {person}
      <View style={styles.search}>
        {heading}
        <SearchField value={query} onChangeText={setQuery} placeholder={t('Search shift time or shift name')} />
      </View>
      <FlatList
        data={shown}
        extraData={[selectedShiftId, selectedRoleId]}
        keyExtractor={({id}) => id}
        keyboardShouldPersistTaps="handled"
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={emptyText}
        renderItem={({item}) => {
          const isExpanded = item.id === selectedShiftId;
          const hasClash = checkClashAgainstShiftTiming(item, slots[weekdayIndexOf(dateKey)], dateKey, momenttz);
          return (
            <>
              <ShiftListItem shift={item} {...{isExpanded, hasClash, selectShift}} />
              {isExpanded && <RoleRadioButtonList {...{roles, selectedRoleId, setSelectedRoleId, isSupportStaff}} />}
            </>
          );
        }}
      />
      {!isKeyboardShown && (
        <Touchable
          accessibilityRole="link"
          onPress={() => navigate(ScheduleRoutes.CREATE_SHIFT_FORM, {dateKey, userId, isSupportStaff, week})}
          style={styles.create}
        >
          <Icon name="plus-circle" size={20} color={theme.color.turquoise} />
          <Text style={styles.createText}>{t('Create new shift')}</Text>
        </Touchable>
      )}
      {isSelectedOffered && selectedRoleId ? (
        <ActionBar text={isSupportStaff ? t('Continue') : t('Assign')} isBusy={isAssigning} onPress={handleAssign} />
      ) : null}
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  person: {paddingVertical: spacing.mini, paddingHorizontal: spacing.medium},
  search: {gap: spacing.tiny, paddingVertical: spacing.mini, paddingHorizontal: spacing.medium},
  empty: {paddingVertical: spacing.regular, textAlign: 'center', color: color.gray1},
  create: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.tiny,
    minHeight: 48,
    borderTopWidth: 1,
    borderColor: color.gray4,
  },
  createText: {color: color.turquoise},
});
