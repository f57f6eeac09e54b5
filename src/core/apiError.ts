import type {AxiosError} from 'axios';

/** The body that the service sends with a failed response. */
export interface ApiErrorBody {
  statusCode?: number;
  message?: string;
  errorDetail?: {code?: string; title?: string; detail?: string; data?: {userName?: string}};
  data?: unknown;
}

/** What a failed request gives its caller: the response only when one came. */
export type HttpError = AxiosError<ApiErrorBody | undefined>;

const responseOf = (error: unknown) => (error as Partial<HttpError> | null | undefined)?.response;

export const getErrorStatus = (error: unknown) => responseOf(error)?.status;
export const getErrorDetailCode = (error: unknown) => responseOf(error)?.data?.errorDetail?.code;
export const getErrorMsg = (error: unknown) => responseOf(error)?.data?.message;
export const getClashingItems = <Items>(error: unknown) => responseOf(error)?.data?.data as Items | undefined;

/** A schedule or leave clash. */
export const isClashError = (error: unknown) => getErrorStatus(error) === 409;
export const isTooManyRequestsError = (error: unknown) => getErrorStatus(error) === 429;
export const isBadRequestError = (error: unknown) => getErrorStatus(error) === 400;

/** The body of a request that carried a file: it arrives as text. A text that is not JSON leaves the error itself. */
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
export const getMultipartErrorMessage = (error: unknown) =>
  (getMultipartError(error) as {message?: string} | undefined)?.message ?? error;
const getMultipartErrorStatus = (error: unknown) =>
  (getMultipartError(error) as {statusCode?: number} | undefined)?.statusCode ?? error;
/** A leave application that clashes with leave already taken. */
export const isConflictingLeaveError = (error: unknown) => getMultipartErrorStatus(error) === 409;

/** The codes of the service that open a modal of their own, wherever they come from. */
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
