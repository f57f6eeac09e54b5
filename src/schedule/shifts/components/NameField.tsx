import {useTranslation} from 'react-i18next';
import {Field} from '@/common/forms/Field';
import {FramedInput} from '@/common/forms/FramedInput';

interface NameFieldProps {
  value: string;
  onChange: (field: 'name', text: string) => void;
}

export const NameField = ({value, onChange}: NameFieldProps) => {
  const {t} = useTranslation();
  return (
    <Field title={t('SHIFT NAME')}>
      <FramedInput
        accessibilityLabel={t('SHIFT NAME')}
        placeholder={t('Shift name eg. Opening Shift')}
        value={value}
        onChangeText={text => onChange('name', text)}
        testID="ShiftForm-NameField"
      />
    </Field>
  );
};
