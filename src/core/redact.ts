export const SECRET_FIELD = /token|password|secret|^(pin|otp)$|emailLink|oobCode|calendarId/i;
/** One-time codes consist of digits. Error codes, such as "LOCKED-1", may be reported. */
const isOneTimeCode = (field: string, value: unknown) => /code$/i.test(field) && /^\d{4,8}$/.test(String(value));
/** The query of a link can hold a token that opens a file for anybody. */
const LINK_QUERY = /(https?:\/\/[^\s?#"]+)[?#][^\s"]*/gi;

/**
 * Copies the body of a request or reply for a crash report, and blanks out tokens, one-time codes and sign-in links.
 */
export const redact = (value: unknown): unknown => {
  if (typeof value === 'string') {
    try {
      const parsed: unknown = JSON.parse(value);
      return typeof parsed === 'object' ? redact(parsed) : value;
    } catch {
      return value.replace(LINK_QUERY, '$1');
    }
  }
  if (Array.isArray(value)) return value.map(redact);
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, content]) => [
      field,
      SECRET_FIELD.test(field) || isOneTimeCode(field, content) ? '' : redact(content),
    ]),
  );
};
