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

/** What every form of a shift asks for: when, with which break, and who. */
export const ShiftFormFields = ({shiftFormState, operations, multipleRoles}: ShiftFormFieldsProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // there a shift is named after its category
  const isByCategory = useTypedSelector(sltShiftBasedWorkerEnabled);
  const {timeStart, timeEnd, breakTime, isScheduledBreak, breakTimeStart, breakTimeEnd} = shiftFormState;
  const {onChange} = operations;
  return (
    <>
      <ShiftTimePicker currentStartTime={timeStart} currentEndTime={timeEnd} onChange={onChange} />
      <BreakTimeField
        {...{breakTime, isScheduledBreak, timeStart, timeEnd, momenttz, onChange}}
        currentBreakTimeStart={breakTimeStart}
        currentBreakTimeEnd={breakTimeEnd}
      />
      <MultipleRoleSelector
        {...operations}
        selectedRoles={shiftFormState.selectedRoles}
        multipleRoles={multipleRoles}
      />
      {!isByCategory && <NameField value={shiftFormState.name} onChange={onChange} />}
    </>
  );
};
