import {useTranslation} from 'react-i18next';
import {AnswerInput} from '@/common/forms/AnswerInput';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {sltPairedShiftFieldAndResponseByShiftslotId} from '@/store/cico/shiftFieldSelectors';
import {FoldingSection} from './FoldingSection';

interface ShiftFieldDetailsProps {
  orgId: string;
  shiftSlotId: string;
  /** The person who answered. */
  userId: string;
}

/** Shows the organisation's questions about a shift with the employee's answers. */
export const ShiftFieldDetails = ({userId, ...slot}: ShiftFieldDetailsProps) => {
  const {t} = useTranslation();
  const pairs = useTypedCachedSelector(sltPairedShiftFieldAndResponseByShiftslotId, slot);
  return (
    <FoldingSection title={t('Shift Questions')}>
      {pairs.map(({shiftField, shiftFieldResponse}) => (
        <AnswerInput
          key={shiftField.id}
          question={shiftField}
          value={shiftFieldResponse?.value.fieldResponse ?? null}
          userId={userId}
          placeholderText=""
        />
      ))}
    </FoldingSection>
  );
};
