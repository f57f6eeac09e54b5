import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {FilterChip} from '@/common/buttons/FilterChip';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {UserListModal} from '@/common/staff/UserListModal';
import {theme} from '@/common/theme';
import {CONTRACT_TYPES, type ContractType} from '@/model/user';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {getFilterContractTypes, getFilterRoleIds, getFilterUserIds} from '@/store/schedule/weeks/weekDetailFilter';
import type {Dispatch} from '@/store/storeAccess';
import {sltNonInactiveUsers} from '@/store/team/selectors';
import {RoleListModal} from './RoleListModal';

const contracts = [
  ['FT', CONTRACT_TYPES.FULLTIME],
  ['PT', CONTRACT_TYPES.PARTTIME],
] as const;

const FilterBar = ({showModal, updateProps}: WithModal) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const userList = useTypedSelector(sltNonInactiveUsers);
  const userIds = useTypedSelector(getFilterUserIds);
  const contractTypes = useTypedSelector(getFilterContractTypes);
  const roleIds = useTypedSelector(getFilterRoleIds);
  // ticks that were not confirmed are kept until the list is opened again
  const [ticked, setTicked] = useState(userIds);

  const toggle = (type: ContractType) =>
    dispatch(
      weekDetailActions.updateFilterContractType(
        contractTypes.includes(type) ? contractTypes.filter(other => other !== type) : [...contractTypes, type],
      ),
    );
  const pickerProps = (selectedIds: readonly string[]) => ({
    includeSearch: true,
    userList,
    selectedIds,
    onUsersChange: (ids: readonly string[]) => {
      setTicked(ids);
      updateProps(pickerProps(ids));
    },
    onButtonPress: (ids: readonly string[]) => void dispatch(weekDetailActions.updateFilterUser(ids)),
  });
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} contentContainerStyle={styles.row}>
      {contracts.map(([text, type]) => (
        <FilterChip
          key={type}
          filterContent={t(text)}
          active={contractTypes.includes(type)}
          onPress={() => toggle(type)}
        />
      ))}
      <FilterChip
        hasSelector
        filterContent={userIds.length ? t('{{count}} Staff', {count: userIds.length}) : t('Staff')}
        active={userIds.length > 0}
        onPress={() => showModal(UserListModal, pickerProps(ticked))}
      />
      <FilterChip
        hasSelector
        filterContent={roleIds.length ? t('{{count}} Role', {count: roleIds.length}) : t('Roles')}
        active={roleIds.length > 0}
        onPress={() => showModal(RoleListModal, {})}
      />
      <FilterChip
        hasCross
        filterContent={t('Clear')}
        active={false}
        onPress={() => dispatch(weekDetailActions.resetFilter())}
      />
    </ScrollView>
  );
};

/** Filters the staff by contract, person and role. Those who match come first wherever somebody can be assigned. */
export const FilterHeader = withModal(FilterBar);

const styles = StyleSheet.create({
  bar: {flexGrow: 0, backgroundColor: theme.color.white, borderBottomWidth: 1, borderColor: theme.color.gray4},
  row: {alignItems: 'center', gap: theme.spacing.tiny, padding: theme.spacing.tiny},
});
