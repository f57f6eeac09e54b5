import {useTranslation} from 'react-i18next';
import {
  ShiftFieldCheckboxInput,
  ShiftFieldInput,
  ShiftFieldRadioInput,
  ShiftFieldUpload,
} from '@/common/forms/shiftFieldInputs';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {QuestionType} from '@/model/shiftField';
import {sltPairedShiftFieldAndResponseByShiftslotId, type PairedShiftField} from '@/store/cico/shiftFieldSelectors';
import {FoldingSection} from './FoldingSection';

const Answer = ({shiftField, shiftFieldResponse, userId}: PairedShiftField & {userId: string}) => {
  const {type, labelText: label, description} = shiftField;
  const question = {label, description, value: shiftFieldResponse?.value.fieldResponse ?? null};
  switch (type) {
    case QuestionType.TEXT:
    case QuestionType.NUMBER:
      return <ShiftFieldInput {...question} placeholderText="" isNumeric={type === QuestionType.NUMBER} />;
    case QuestionType.CHECKBOX:
      return <ShiftFieldCheckboxInput {...question} />;
    case QuestionType.RADIO:
      return <ShiftFieldRadioInput {...question} />;
    case QuestionType.ATTACHMENT_LINK:
      return <ShiftFieldUpload {...question} userId={userId} />;
    default:
      return null;
  }
};

interface ShiftFieldDetailsProps {
  orgId: string;
  shiftSlotId: string;
  /** Who answered. */
  userId: string;
}

/** What an employee answered after the shift. */
export const ShiftFieldDetails = ({userId, ...slot}: ShiftFieldDetailsProps) => {
  const {t} = useTranslation();
  const pairs = useTypedCachedSelector(sltPairedShiftFieldAndResponseByShiftslotId, slot);
  return (
    <FoldingSection title={t('Shift Questions')}>
      {pairs.map(pair => (
        <Answer key={pair.shiftField.id} {...pair} userId={userId} />
      ))}
    </FoldingSection>
  );
};
