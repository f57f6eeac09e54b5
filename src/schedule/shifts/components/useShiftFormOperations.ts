import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {Role} from '@/model/role';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {fixBreak} from '@/store/schedule/shifts/shiftBreaks';
import {sltShiftCategoriesList} from '@/store/schedule/shifts/shiftCategorySelectors';
import {getRolesArray} from '@/store/team/selectors';
import {constructShiftCategoryPayload, type SetShiftFormState, type ShiftFormState} from './shiftForm';

/** Returns the functions with which the fields of a shift form change its state. */
export const useShiftFormOperations = (setShiftFormState: SetShiftFormState) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const roles = useTypedSelector(getRolesArray);
  const categories = useTypedSelector(sltShiftCategoriesList);

  const changeRoles = (change: (rows: ShiftFormState['selectedRoles']) => ShiftFormState['selectedRoles']) =>
    setShiftFormState(held => ({...held, selectedRoles: change(held.selectedRoles)}));
  return {
    onChange: (field: string, value: unknown) =>
      setShiftFormState(held => {
        const changed = {...held, [field]: value};
        return field === 'isScheduledBreak' && value ? {...changed, ...fixBreak(momenttz, changed)} : changed;
      }),
    handleShiftCategoryChange: (id: string | null) => {
      const category = categories[id ?? ''];
      if (!category) return;
      setShiftFormState(held => ({...held, ...constructShiftCategoryPayload(momenttz, category, held)}));
    },
    updateRoleType: (row: Pick<Role, 'id'>, {id, name}: Pick<Role, 'id' | 'name'>) =>
      changeRoles(rows => rows.map(held => (held.id === row.id ? {...held, id, name} : held))),
    updateRoleCount: (roleId: string, delta: number) =>
      changeRoles(rows => rows.map(held => (held.id === roleId ? {...held, count: held.count + delta} : held))),
    addRoleRow: () =>
      changeRoles(rows => {
        const free = roles.find(({id}) => !rows.some(row => row.id === id));
        return free ? [...rows, {id: free.id, name: free.name, count: 0}] : rows;
      }),
    removeRoleRow: (roleId: string) => changeRoles(rows => rows.filter(({id}) => id !== roleId)),
    updateSelectedDays: (isoWeekday: number, wasSelected: boolean) =>
      setShiftFormState(held => ({
        ...held,
        selectedDays: wasSelected
          ? held.selectedDays.filter(day => day !== isoWeekday)
          : [...held.selectedDays, isoWeekday],
      })),
  };
};
export type ShiftFormOperations = ReturnType<typeof useShiftFormOperations>;
