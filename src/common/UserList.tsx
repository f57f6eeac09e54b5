import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {by, noop} from '../core/values';
import {getFullName, isUserMatchingString, type User} from '../team/state/users';
import {CheckBox} from './CheckBox';
import {Text} from './Text';
import {TextInput} from './TextInput';
import {theme} from './theme';
import {Touchable} from './Touchable';
import {Typography} from './Typography';
import {UserAvatar} from './UserAvatar';

interface UserListProps {
  users: readonly (User & {weekDetail?: string})[];
  selectedIds?: readonly string[];
  /** Gets the whole new selection. */
  handleSelectUsers?: (ids: readonly string[]) => void;
  /** Only shows who there is. */
  isRoster?: boolean;
  /** Shows under the name what `weekDetail` tells. */
  includeWeekDetails?: boolean;
  includeSearch?: boolean;
  selectAll?: boolean;
}

/** People to choose from, by name. */
export const UserList = ({
  users,
  selectedIds = [],
  handleSelectUsers = noop,
  isRoster,
  includeWeekDetails,
  includeSearch,
  selectAll,
}: UserListProps) => {
  const {t} = useTranslation();
  const [search, setSearch] = useState('');
  const shown = users.filter(isUserMatchingString(search)).sort(by(getFullName));
  const isAllSelected = shown.every(({uid}) => selectedIds.includes(uid));
  const toggle = (uid: string) =>
    handleSelectUsers(
      selectedIds.includes(uid) ? selectedIds.filter(selected => selected !== uid) : [...selectedIds, uid],
    );
  return (
    <View style={styles.list}>
      {includeSearch && (
        <TextInput
          value={search}
          onChangeText={setSearch}
          placeholder={t('Search')}
          accessibilityLabel={t('Search')}
          style={styles.search}
        />
      )}
      {selectAll && shown.length > 0 && (
        <CheckBox
          label={`${selectedIds.length} / ${shown.length} ${t('Selected')}`}
          checked={isAllSelected}
          onPress={() => handleSelectUsers(isAllSelected ? [] : shown.map(({uid}) => uid))}
          style={styles.selectAll}
        />
      )}
      <FlatList
        data={shown}
        extraData={selectedIds}
        keyExtractor={({uid}) => uid}
        keyboardShouldPersistTaps="handled"
        renderItem={({item}) => (
          <Touchable disabled={isRoster} onPress={() => toggle(item.uid)} style={styles.row}>
            <UserAvatar user={item} size={36} />
            <View style={styles.name}>
              <Text numberOfLines={1}>{getFullName(item)}</Text>
              {includeWeekDetails && <Typography.BodyS>{item.weekDetail}</Typography.BodyS>}
            </View>
            {!isRoster && (
              <CheckBox
                accessibilityLabel={getFullName(item)}
                checked={selectedIds.includes(item.uid)}
                onPress={() => toggle(item.uid)}
              />
            )}
          </Touchable>
        )}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  list: {height: 400, flexShrink: 1},
  search: {paddingHorizontal: theme.spacing.small, borderRadius: 22, backgroundColor: theme.color.gray5},
  selectAll: {alignSelf: 'flex-end', flexDirection: 'row-reverse'},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 52, gap: theme.spacing.mini},
  name: {flex: 1},
  box: {justifyContent: 'flex-end'},
});
