import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {IconButton} from '@/common/buttons/IconButton';
import {Field} from '@/common/forms/Field';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BasePickerField} from '@/common/pickers/BasePickerField';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {showToast} from '@/core/toast';
import {getRoles, getRolesArray} from '@/store/team/selectors';
import type {RoleRow} from './shiftForm';
import type {ShiftFormOperations} from './useShiftFormOperations';

const MOST_SEATS = 100;

interface RoleSelectorProps extends Pick<
  ShiftFormOperations,
  'updateRoleType' | 'updateRoleCount' | 'addRoleRow' | 'removeRoleRow'
> {
  selectedRoles: readonly RoleRow[];
  /** False for a shift for one person, which has one role and one slot. */
  multipleRoles: boolean;
}

/** The roles of a shift, and how many people it needs for each. */
export const MultipleRoleSelector = ({addRoleRow, ...others}: RoleSelectorProps) => {
  const {t} = useTranslation();
  const {selectedRoles, multipleRoles} = others;
  const roles = useTypedSelector(getRolesArray);
  return (
    <Field title={t('ROLES')}>
      {selectedRoles.map((row, index) => (
        <SingleRoleSelector key={row.id} selectedRole={row} testID={`SingleRoleSelector${index}`} {...others} />
      ))}
      {multipleRoles && selectedRoles.length < roles.length && (
        <Touchable onPress={addRoleRow} testID="ShiftForm-AddRole-Button" style={styles.add}>
          <Icon name="plus-circle" size={20} color={theme.color.turquoise} />
          <Text style={styles.addText}>{t('Add role')}</Text>
        </Touchable>
      )}
    </Field>
  );
};

const SingleRoleSelector = ({
  selectedRole,
  selectedRoles,
  multipleRoles,
  updateRoleType,
  updateRoleCount,
  removeRoleRow,
  testID,
}: Omit<RoleSelectorProps, 'addRoleRow'> & {selectedRole: RoleRow; testID: string}) => {
  const {t} = useTranslation();
  const roles = useTypedSelector(getRoles);
  const {id, name, count} = selectedRole;
  const free = Object.values(roles).filter(role => role.id === id || !selectedRoles.some(row => row.id === role.id));

  const remove = () => {
    if (count <= 0) showToast(t('Cannot go below 0 people'));
    else updateRoleCount(id, -1);
  };
  const add = () => {
    const total = selectedRoles.reduce((sum, row) => sum + row.count, 0);
    if (total >= MOST_SEATS) showToast(t('Limit for total roles per shift is 100'));
    else updateRoleCount(id, 1);
  };
  const refuse = () => showToast(t('You cannot select more because you are assigning to 1 staff.'));
  const ink = multipleRoles ? theme.color.navy : theme.color.gray3;
  return (
    <View testID={testID} style={styles.row}>
      <View testID={`${testID}-Picker`} style={styles.role}>
        <BasePickerField
          label={t('Role')}
          items={Object.fromEntries(free.map(role => [role.id, {label: role.name}]))}
          selectedValue={id}
          onChange={roleId => {
            const role = roles[roleId ?? ''];
            if (role) updateRoleType(selectedRole, role);
          }}
        />
      </View>
      <View style={styles.counter}>
        <IconButton
          small
          name="chevron-left"
          accessibilityLabel={t('Fewer seats: {{name}}', {name})}
          iconStyle={{color: ink}}
          onPress={multipleRoles ? remove : refuse}
          testID={`SingleRoleSelector-arrow-back-${name}`}
        />
        <Text style={[styles.count, {color: ink}]}>{count}</Text>
        <IconButton
          small
          name="chevron-right"
          accessibilityLabel={t('More seats: {{name}}', {name})}
          iconStyle={{color: ink}}
          onPress={multipleRoles ? add : refuse}
          testID={`SingleRoleSelector-arrow-forward-${name}`}
        />
      </View>
      {selectedRoles.length > 1 && (
        <IconButton
          small
          name="x"
          accessibilityLabel={`${t('Remove')}, ${name}`}
          iconStyle={{color: theme.color.red}}
          onPress={() => removeRoleRow(id)}
          testID={`SingleRoleSelector-${name}-remove`}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.tiny},
  role: {flex: 1},
  counter: {flexDirection: 'row', alignItems: 'center'},
  count: {minWidth: 28, textAlign: 'center', fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.kilo},
  add: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.spacing.tiny, minHeight: 44},
  addText: {color: theme.color.turquoise},
});
