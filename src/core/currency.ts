/** The symbol of a currency as a locale writes it: "$" for Singapore dollars in Singapore. */
export const getCurrencySymbol = (currency: string, locale: string) =>
  new Intl.NumberFormat(locale, {style: 'currency', currency, minimumFractionDigits: 0, maximumFractionDigits: 0})
    .format(0)
    .replace(/\d/g, '')
    .trim();
