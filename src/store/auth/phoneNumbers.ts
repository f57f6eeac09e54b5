import {isValidPhoneNumber, parsePhoneNumberFromString} from 'libphonenumber-js';
import {buildConfig} from '@/platform/buildConfig';

/** These numbers are valid although the numbering plan of their country rejects them. */
const TEST_NUMBERS_WITH_COUNTRY_CODE: readonly string[] = buildConfig.TEST_PHONE_NUMBERS.split(',').filter(Boolean);

const isTestNumber = (number: string) => TEST_NUMBERS_WITH_COUNTRY_CODE.includes(number);
export const isValidNumberOrTestNumberWithCountryCode = (number: string) =>
  isTestNumber(number) || isValidPhoneNumber(number);

/** Returns a number as the service knows it: without the zero that people in many countries write before it. */
export const withoutLeadingZero = (number: string) => {
  const parsed = parsePhoneNumberFromString(number);
  return parsed?.isValid() ? parsed.number : number;
};
