import {useTranslation} from 'react-i18next';
import {FramedInput} from '@/common/forms/FramedInput';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';

/** Digits fill an amount from the right: "1234" is 12.34. */
export const parseMoney = (text: string) => Number(text.replace(/\D/g, '')) / 100;

interface InputMoneyProps {
  amount: number;
  onChangeNumber: (amount: number) => void;
  accessibilityLabel?: string;
}

export const InputMoney = ({amount, onChangeNumber, accessibilityLabel}: InputMoneyProps) => {
  const {t} = useTranslation();
  const {getFormattedCurrency} = useCurrencyFormatter();
  return (
    <FramedInput
      keyboardType="numeric"
      accessibilityLabel={accessibilityLabel}
      value={amount ? getFormattedCurrency(amount, {withSuffix: false}) : ''}
      onChangeText={text => onChangeNumber(parseMoney(text))}
      placeholder={t('E.g. {{ formattedExampleAmount }}', {formattedExampleAmount: getFormattedCurrency(50)})}
    />
  );
};
