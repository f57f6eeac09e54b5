/*
 * Lets the user search people in four foldable groups, tap one and request that this person be
 * assigned to the shift named in the route params. Two selectors supply the users, who are split
 * by contract type and narrowed by the search text before they reach the list. Selection, search
 * text and folded groups are local state. The assignment goes through the store, whose updating
 * flag comes back to make the button busy.
 */
import {useMemo, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {SectionList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserAvatarWithDayInfo} from '@/common/avatars/UserAvatarWithDayInfo';
import {Divider} from '@/common/Divider';
import {SearchField} from '@/common/forms/SearchField';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ActionBar} from '@/common/layout/ActionBar';
import {theme} from '@/common/theme';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {directAssignShift} from '@/store/schedule/actions';
import {sltShiftById} from '@/store/schedule/shifts/shiftSelectors';
import {sltIsShiftSlotsUpdating} from '@/store/schedule/shifts/shiftSlotSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {
  sltActiveUsersNotInCurrSectionWithoutRole,
  sltActiveUsersNotInCurrSectionWithRole,
  sltRoleById,
} from '@/store/team/selectors';
import {isFullTimer, isPartTimer, isUserMatchingString} from '@/store/team/users';
import {SupportStaffAvatar, SupportStaffHeading} from '../components/SupportStaff';
import {useIsKeyboardShown} from '../components/useIsKeyboardShown';

/** Assigns a person of another section to a shift. */
export const SelectSupportStaff = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {dateKey, shiftId, roleId} = useScreenParams(ScheduleRoutes.SELECT_SUPPORT_STAFF);
  const shift = useTypedCachedSelector(sltShiftById, {shiftId});
  const role = useTypedCachedSelector(sltRoleById, {roleId});
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const qualified = useTypedCachedSelector(sltActiveUsersNotInCurrSectionWithRole, {sectionId, roleId});
  const others = useTypedCachedSelector(sltActiveUsersNotInCurrSectionWithoutRole, {sectionId, roleId});
  const isAssigning = useTypedSelector(sltIsShiftSlotsUpdating);
  const isKeyboardShown = useIsKeyboardShown();
  // Undefined until a row is tapped, which keeps the button disabled and handleAssign without
  // effect.
  const [selectedUserId, setSelectedUserId] = useState<string>();
  const [staffQuery, setStaffQuery] = useState('');
  // Holds the closed groups rather than the open ones, so all four start expanded.
  const [foldedKeys, setFoldedKeys] = useState<readonly string[]>([]);

  // The query becomes a predicate once per recomputation and is applied after the split, so a
  // group may run empty but keeps its place. With 3 full-timers and 2 part-timers in qualified and
  // a query that fits one full-timer, the first group holds 1 user and the second 0. Each key
  // serves as the heading and as the name under which fold remembers the group.
  const groups = useMemo(() => {
    const isFound = isUserMatchingString(staffQuery);
    return [
      {key: `${role?.name ?? ''} - full time`, users: qualified.filter(isFullTimer)},
      {key: `${role?.name ?? ''} - part time`, users: qualified.filter(isPartTimer)},
      {key: 'other staff - full time', users: others.filter(isFullTimer)},
      {key: 'other staff - part time', users: others.filter(isPartTimer)},
    ].map(({key, users}) => ({key, users: users.filter(isFound)}));
  }, [role?.name, qualified, others, staffQuery]);

  // Works on the held value, so quick taps on two headings both count. A key that is present is
  // removed, any other is added.
  const fold = (key: string) =>
    setFoldedKeys(held => (held.includes(key) ? held.filter(other => other !== key) : [...held, key]));
  const handleAssign = () => {
    if (selectedUserId) dispatch(directAssignShift.request({shiftId, roleId, userId: selectedUserId, date: dateKey}));
  };
  // A folded group gets an empty data array, so its heading stays and can be tapped open again.
  // Rows need the shift and draw nothing until it is known. With keyboardShouldPersistTaps a tap
  // on a row selects it even while the keyboard is up, and the button returns once the keyboard is
  // gone.
  return (
    <View style={styles.screen}>
      <View style={styles.block}>
        <UserAvatarWithDayInfo isSupportStaff userId="" {...{dateKey, shift, role}} />
      </View>
      <Divider />
      <View style={styles.block}>
        <SearchField value={staffQuery} onChangeText={setStaffQuery} placeholder={t('Search name')} />
      </View>
      <SectionList
        style={styles.list}
        contentContainerStyle={styles.groups}
        sections={groups.map(({key, users}) => ({key, data: foldedKeys.includes(key) ? [] : users}))}
        extraData={selectedUserId}
        keyExtractor={({uid}) => uid}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        renderSectionHeader={({section: {key}}) => (
          <SupportStaffHeading title={key} isExpanded={!foldedKeys.includes(key)} onPress={() => fold(key)} />
        )}
        renderItem={({item}) =>
          shift ? (
            <SupportStaffAvatar
              user={item}
              isSelected={item.uid === selectedUserId}
              {...{shift, dateKey, setSelectedUserId}}
            />
          ) : null
        }
      />
      {!isKeyboardShown && (
        <ActionBar text={t('Assign')} disabled={!selectedUserId} isBusy={isAssigning} onPress={handleAssign} />
      )}
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  list: {flex: 1},
  groups: {paddingHorizontal: spacing.medium},
  block: {paddingVertical: spacing.mini, paddingHorizontal: spacing.medium},
});
