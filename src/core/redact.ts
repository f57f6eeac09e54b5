const SECRET_FIELD = /token|password|secret|^(pin|otp)$|emailLink|oobCode|calendarId/i;
/** A one-time code is digits only; the code of an error ("LOCKED-1") is not. */
const isOneTimeCode = (field: string, value: unknown) => /code$/i.test(field) && /^\d{4,8}$/.test(String(value));
/** What follows a link's address lets whoever has it open a file. */
const LINK_QUERY = /(https?:\/\/[^\s?#"]+)[?#][^\s"]*/gi;

/** A copy of a request's or a reply's body in which tokens, one-time codes and sign-in links are blank. */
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
