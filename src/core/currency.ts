/** The symbol of a currency as a locale writes it: "$" for Singapore dollars in Singapore. */
export const getCurrencySymbol = (currency: string, locale: string) =>
  new Intl.NumberFormat(locale, {style: 'currency', currency, minimumFractionDigits: 0, maximumFractionDigits: 0})
    .format(0)
    .replace(/\d/g, '')
    .trim();

interface CurrencyOptions {
  /** Writes the currency's code behind the amount: "$5.00 SGD". */
  withSuffix?: boolean;
}

/** An amount as the locale writes it, with two decimals. */
export const formatCurrency = (
  amount: number,
  currency: string,
  locale: string,
  {withSuffix = true}: CurrencyOptions = {},
) => {
  const text = new Intl.NumberFormat(locale, {
    style: 'currency',
    currency,
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
  }).format(amount);
  return withSuffix ? `${text} ${currency}` : text;
};
