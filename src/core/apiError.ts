import type {AxiosError} from 'axios';
import i18n from './i18n';

/** The body that the service sends with a failed response. */
export interface ApiErrorBody {
  statusCode?: number;
  message?: string;
  errorDetail?: {code?: string; title?: string; detail?: string; data?: {userName?: string}};
  data?: unknown;
}

/** The error of a failed request. It has a `response` only when the service answered. */
export type HttpError = AxiosError<ApiErrorBody | undefined>;

const responseOf = (error: unknown) => (error as Partial<HttpError> | null | undefined)?.response;

export const getErrorStatus = (error: unknown) => responseOf(error)?.status;
export const getErrorDetailCode = (error: unknown) => responseOf(error)?.data?.errorDetail?.code;
export const getErrorMsg = (error: unknown) => responseOf(error)?.data?.message;
export const getClashingItems = <Items>(error: unknown) => responseOf(error)?.data?.data as Items | undefined;

/** The error codes of calls that got no answer. */
const UNANSWERED = ['ERR_NETWORK', 'ECONNABORTED', 'ETIMEDOUT', 'auth/network-request-failed'];

const codeOf = (error: unknown) => String((error as {code?: unknown} | undefined)?.code);
/** The network was missing. */
export const isOffline = (error: unknown) => UNANSWERED.includes(codeOf(error));

/** Says what went wrong, for the user to read. The service's own message comes first. */
export const messageOf = (error: unknown) => {
  if (isOffline(error)) return i18n.t('No internet connection');
  // the file store explains itself to developers
  if (codeOf(error).startsWith('storage/')) return i18n.t('Your photo could not be uploaded. Please try again.');
  const message = getErrorMsg(error);
  if (message) return message;
  // the phone's own modules, such as that for photos, explain themselves to developers too; their codes begin so
  if (responseOf(error) || codeOf(error).startsWith('ERR_')) return i18n.t('Something went wrong');
  return error instanceof Error ? error.message : String(error);
};

/** Nobody has answered the call, or only a gateway in the service's place. The service may have carried it out. */
export const isUnanswered = (error: unknown) => {
  const status = getErrorStatus(error);
  return status ? status >= 502 && status <= 504 : Boolean((error as Partial<HttpError> | undefined)?.request);
};

/** The service has refused the call itself, and would do so again. After any other failure the same call may succeed. */
export const isRefusal = (error: unknown) => [400, 403, 404].includes(getErrorStatus(error) ?? 0);

/** The change clashes with other shifts or with leave. `getClashingItems` returns those. */
export const isClashError = (error: unknown) => getErrorStatus(error) === 409;
export const isTooManyRequestsError = (error: unknown) => getErrorStatus(error) === 429;
export const isBadRequestError = (error: unknown) => getErrorStatus(error) === 400;

/** Reads the answer to a failed upload, which arrives as text. Returns the error itself when that text is no JSON. */
const getMultipartError = (error: unknown): unknown => {
  const text = (error as {request?: {_response?: unknown; responseText?: unknown}} | undefined)?.request;
  const body = text?._response ?? text?.responseText;
  if (typeof body !== 'string' || !body) return error;
  try {
    return JSON.parse(body) ?? error;
  } catch {
    return error;
  }
};
/** @public Why an upload was refused. */
export const getMultipartErrorMessage = (error: unknown) =>
  (getMultipartError(error) as {message?: string} | undefined)?.message ?? error;
const getMultipartErrorStatus = (error: unknown) =>
  (getMultipartError(error) as {statusCode?: number} | undefined)?.statusCode ?? error;
/** @public The leave that was applied for clashes with leave already taken. */
export const isConflictingLeaveError = (error: unknown) => getMultipartErrorStatus(error) === 409;

/** Errors with these codes open a modal of their own, whichever call failed. No toast tells of them a second time. */
export const TOLD_BY_MODAL = [
  'LOCKED-1',
  'LOCKED-2',
  'GENERIC-2',
  'GENERIC-3',
  'CICO-3',
  'WEEK-1',
  'RFR-1',
  'RFR-2',
] as const;
