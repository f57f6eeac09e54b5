import {formatCurrency, getCurrencySymbol} from './currency';

test('money', () => {
  expect(getCurrencySymbol('SGD', 'en-SG')).toBe('$');
  // what a form shows can be read back from its digits
  expect(Number(formatCurrency(1234.5, 'IDR', 'id-ID', {withSuffix: false}).replace(/\D/g, '')) / 100).toBe(1234.5);
});
