import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BreakTimeField} from '@/common/pickers/BreakTimeField';
import {noop} from '@/core/values';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

interface BreakMinutesFieldProps {
  value: string;
  disabled?: boolean;
  onChange?: (minutes: string) => void;
}

/** A field for the length of a break in minutes. Its times are not asked for. */
export const BreakMinutesField = ({value, disabled, onChange = noop}: BreakMinutesFieldProps) => (
  <BreakTimeField
    breakTime={value}
    disabled={disabled}
    momenttz={useTypedSelector(makeOrgMomenttz)}
    onChange={(_field, minutes) => onChange(String(minutes))}
  />
);
