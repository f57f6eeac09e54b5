import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ToggleButton} from '@/common/buttons/ToggleButton';
import {FramedInput} from '@/common/forms/FramedInput';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import type {Dispatch} from '@/store/storeAccess';
import {addUserRole, createRole, deleteUserRole} from '@/store/team/operations';
import {getRolesArray, getUserRoleForUser} from '@/store/team/selectors';
import {useOncePerKey} from './useOncePerKey';

/** All roles of the organisation. Those of the staff member are selected. */
export const RoleToggles = ({userId}: {userId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const roles = useTypedSelector(getRolesArray);
  const links = useTypedCachedSelector(getUserRoleForUser, {userId}) ?? [];
  const {once} = useOncePerKey();
  const [isAdding, setIsAdding] = useState(false);
  const [name, setName] = useState('');

  const toggle = (roleId: string) => {
    const link = links.find(held => held.roleId === roleId);
    void once(roleId, () => dispatch(link ? deleteUserRole(link.id) : addUserRole(userId, roleId)));
  };
  const add = () =>
    once('new role', async () => {
      if (!name.trim() || !(await dispatch(createRole(name.trim())))) return;
      setIsAdding(false);
      setName('');
    });
  return (
    <View style={styles.toggles}>
      {roles.map(role => (
        <ToggleButton
          key={role.id}
          name={role.id}
          label={role.name}
          isSelected={links.some(({roleId}) => roleId === role.id)}
          onPress={toggle}
        />
      ))}
      {isAdding && (
        <FramedInput
          autoFocus
          accessibilityLabel={t('Add Role')}
          value={name}
          onChangeText={setName}
          onSubmitEditing={() => void add()}
          submitBehavior="submit"
          returnKeyType="done"
          style={styles.field}
          textStyle={styles.fieldText}
        />
      )}
      <ToggleButton name="Add Role" iconName="plus" isSelected={false} onPress={() => setIsAdding(true)} />
    </View>
  );
};

const styles = StyleSheet.create({
  toggles: {flexDirection: 'row', flexWrap: 'wrap'},
  field: {width: 100, height: 30, marginRight: 8, marginBottom: 10, paddingHorizontal: 4},
  fieldText: {minHeight: 0, fontSize: theme.fontSizes.base},
});
