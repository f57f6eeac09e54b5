import {Icon} from '../Icon';
import {theme} from '../theme';
import {FramedInput} from './FramedInput';

interface SearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
}

export const SearchField = (input: SearchFieldProps) => (
  <FramedInput {...input} maxLength={30} autoCorrect={false} autoComplete="off">
    <Icon name="search" size={20} color={theme.color.gray2} />
  </FramedInput>
);
