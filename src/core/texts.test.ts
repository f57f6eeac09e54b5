import {fractionDisplayFormatter, padZeroesMacAddress, trimString} from './texts';

test('texts', () => {
  expect(trimString('0123456789', 8)).toBe('01234...');
  expect(trimString('0123456789', 10)).toBe('0123456789');
  expect(padZeroesMacAddress('a:b:cc:')).toBe('0a:0b:cc:0');
  expect(fractionDisplayFormatter(3, 5)).toBe('3/5');
  expect(fractionDisplayFormatter(3, 5, '', true)).toBe('3 / 5');
});
