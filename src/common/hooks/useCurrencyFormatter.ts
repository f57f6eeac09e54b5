import {useCallback} from 'react';
import {formatCurrency, getCurrencySymbol} from '@/core/currency';
import {sltCurrency, sltCurrencyLocale} from '@/store/profile/organisationDetailSelectors';
import {useTypedSelector} from './useTypedSelector';

/** Writes money as the organisation does. */
export const useCurrencyFormatter = () => {
  const currency = useTypedSelector(sltCurrency);
  const currencyLocale = useTypedSelector(sltCurrencyLocale);
  const getFormattedCurrency = useCallback(
    (amount: number, options?: {withSuffix?: boolean}) => formatCurrency(amount, currency, currencyLocale, options),
    [currency, currencyLocale],
  );
  const currencySymbol = getCurrencySymbol(currency, currencyLocale);
  return {currency, currencyLocale, currencySymbol, getFormattedCurrency};
};
