import type {ShiftField, ShiftFieldAnswer} from '@/model/shiftField';
import {ShiftFieldCheckboxInput, ShiftFieldInput, ShiftFieldRadioInput, ShiftFieldUpload} from './shiftFieldInputs';

interface AnswerInputProps {
  question: ShiftField;
  value: ShiftFieldAnswer;
  /** The employee who answers. */
  userId: string;
  editable?: boolean;
  placeholderText?: string;
  handleUpdate?: (answer: ShiftFieldAnswer) => void;
  onUploading?: (isUploading: boolean) => void;
}

/** A question about a shift, with the input that suits its kind of answer. */
export const AnswerInput = ({question, userId, placeholderText, onUploading, ...answer}: AnswerInputProps) => {
  const {type, labelText: label, description} = question;
  const input = {label, description, ...answer};
  switch (type) {
    case 'TEXT':
    case 'NUMBER':
      return <ShiftFieldInput {...input} isNumeric={type === 'NUMBER'} placeholderText={placeholderText} />;
    case 'CHECKBOX':
      return <ShiftFieldCheckboxInput {...input} />;
    case 'RADIO':
      return <ShiftFieldRadioInput {...input} />;
    case 'ATTACHMENT_LINK':
      return <ShiftFieldUpload {...input} userId={userId} onUploading={onUploading} />;
    default:
      return null; // a kind that only newer apps know
  }
};
