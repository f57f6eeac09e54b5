import {getCountryCallingCode, type CountryCode} from 'libphonenumber-js';
import names from './countryNames.json';

export interface Country {
  iso2: string;
  name: string;
  dialCode: string;
  flag: string;
}

/** A flag is written as its country's two letters, in an alphabet of its own. */
const flagOf = (code: string) =>
  String.fromCodePoint(...Array.from(code, letter => 0x1f1e6 + letter.charCodeAt(0) - 'A'.charCodeAt(0)));

/** Every country with a calling code, by name. */
export const countries: readonly Country[] = Object.entries(names).map(([code, name]) => ({
  iso2: code.toLowerCase(),
  name,
  dialCode: `+${getCountryCallingCode(code as CountryCode)}`,
  flag: flagOf(code),
}));

const byCode = (code: string) => countries.find(({iso2}) => iso2 === code.toLowerCase());
/** Singapore for a code without a country: that of a phone whose place nobody knows is one. */
export const countryOf = (code: string) => (byCode(code) ?? byCode('sg')) as Country;
