import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BreakTimeField} from '@/common/pickers/BreakTimeField';
import {noop} from '@/core/values';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

interface BreakMinutesFieldProps {
  value: string;
  disabled?: boolean;
  onChange?: (minutes: string) => void;
}

/** How long a break was. When it was is known, or of no matter. */
export const BreakMinutesField = ({value, disabled, onChange = noop}: BreakMinutesFieldProps) => (
  <BreakTimeField
    disableSetBreak
    breakTime={value}
    disabled={disabled}
    momenttz={useTypedSelector(makeOrgMomenttz)}
    onChange={(_field, minutes) => onChange(String(minutes))}
  />
);
