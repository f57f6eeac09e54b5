import {getCountryCallingCode, type CountryCode} from 'libphonenumber-js';
import names from './countryNames.json';

export interface Country {
  iso2: string;
  name: string;
  dialCode: string;
  flag: string;
}

/** Returns a country's flag. Unicode writes it with the country's two letters, in an alphabet of its own. */
const flagOf = (code: string) =>
  String.fromCodePoint(...Array.from(code, letter => 0x1f1e6 + letter.charCodeAt(0) - 'A'.charCodeAt(0)));

/** All countries that have a calling code, sorted by name. */
export const countries: readonly Country[] = Object.entries(names).map(([code, name]) => ({
  iso2: code.toLowerCase(),
  name,
  dialCode: `+${getCountryCallingCode(code as CountryCode)}`,
  flag: flagOf(code),
}));

const byCode = (code: string) => countries.find(({iso2}) => iso2 === code.toLowerCase());
/** Returns the country with a code. Unknown codes give Singapore, as for a phone that doesn't know where it is. */
export const countryOf = (code: string) => (byCode(code) ?? byCode('sg')) as Country;
