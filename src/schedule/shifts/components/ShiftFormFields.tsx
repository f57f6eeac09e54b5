import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BreakTimeField} from '@/common/pickers/BreakTimeField';
import {sltShiftBasedWorkerEnabled} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {MultipleRoleSelector} from './MultipleRoleSelector';
import {NameField} from './NameField';
import type {ShiftFormState} from './shiftForm';
import {ShiftTimePicker} from './ShiftTimePicker';
import type {ShiftFormOperations} from './useShiftFormOperations';

interface ShiftFormFieldsProps {
  shiftFormState: ShiftFormState;
  operations: ShiftFormOperations;
  multipleRoles: boolean;
}

/** The fields that every form of a shift has: its times, break, roles and name. */
export const ShiftFormFields = ({shiftFormState, operations, multipleRoles}: ShiftFormFieldsProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // organisations that plan by category name a shift after it
  const isByCategory = useTypedSelector(sltShiftBasedWorkerEnabled);
  const {timeStart, timeEnd, breakTime, isScheduledBreak} = shiftFormState;
  const {onChange} = operations;
  return (
    <>
      <ShiftTimePicker currentStartTime={timeStart} currentEndTime={timeEnd} onChange={onChange} />
      <BreakTimeField {...{breakTime, isScheduledBreak, momenttz, onChange}} shift={shiftFormState} />
      <MultipleRoleSelector
        {...operations}
        selectedRoles={shiftFormState.selectedRoles}
        multipleRoles={multipleRoles}
      />
      {!isByCategory && <NameField value={shiftFormState.name} onChange={onChange} />}
    </>
  );
};
