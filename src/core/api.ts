import {isAxiosError, type AxiosInstance, type AxiosRequestConfig, type AxiosResponse} from 'axios';
import {trackError} from './analytics';
import type {HttpError} from './apiError';
import {createAxiosInstance, retryRequest} from './httpClient';
import {notify} from './notify';
import {redact} from './redact';
import {Cancelled, currentScope, withinScope} from './sessionScope';

/** Exists for crash reports only; callers get the error of the request itself. */
class ApiError extends Error {
  override name = 'ApiError';
}

/** Options of one call, beside those of the HTTP client. */
interface CallOptions extends AxiosRequestConfig {
  /** A write that does no harm when it arrives twice is sent again when no answer came. Reads always are. */
  repeatable?: boolean;
}

/** Gives a freshly issued ID token, or nothing when nobody is signed in. */
type TokenSource = () => Promise<string | null | undefined>;

const withoutToken = ({Authorization: _token, ...headers}: Record<string, unknown> = {}) => headers;

const reportOf = ({config}: HttpError) => ({
  url: config?.url,
  headers: withoutToken({...config?.headers}),
  requestBody: redact(config?.data),
});

class Api {
  private instance?: AxiosInstance;
  private tokenSource: TokenSource = async () => null;

  /** Sign-in hands over where tokens come from. */
  setTokenSource(source: TokenSource) {
    this.tokenSource = source;
  }

  setToken(token: string) {
    this.instance = createAxiosInstance(token);
    return this.instance;
  }

  /** After a sign-out nothing is sent in the name of the former user. */
  dropToken() {
    this.instance = undefined;
  }

  get<Reply>(url: string, options?: CallOptions) {
    return this.send<Reply>({...options, method: 'get', url});
  }
  delete<Reply>(url: string, options?: CallOptions) {
    return this.send<Reply>({...options, method: 'delete', url});
  }
  post<Reply>(url: string, data?: unknown, options?: CallOptions) {
    return this.send<Reply>({...options, method: 'post', url, data});
  }
  put<Reply>(url: string, data?: unknown, options?: CallOptions) {
    return this.send<Reply>({...options, method: 'put', url, data});
  }
  patch<Reply>(url: string, data?: unknown, options?: CallOptions) {
    return this.send<Reply>({...options, method: 'patch', url, data});
  }

  /** `unreachable` is what the call fails with when the identity service can't be reached either. */
  private async renewInstance(scope: AbortSignal, unreachable?: HttpError) {
    const token = await withinScope(this.tokenSource(), scope).catch((error: unknown) => {
      throw (!scope.aborted && unreachable) || error;
    });
    if (!token) throw new Error('Api has not been initialized');
    this.setToken(token);
    return token;
  }

  private async send<Reply>({repeatable, ...request}: CallOptions): Promise<AxiosResponse<Reply>> {
    const scope = currentScope();
    if (!this.instance) await this.renewInstance(scope);
    try {
      return await this.instance!.request<Reply>({...request, signal: scope});
    } catch (error) {
      if (scope.aborted) throw new Cancelled();
      if (!isAxiosError(error)) throw error;
      return this.handleErrors<Reply>(error as HttpError, scope, repeatable || request.method === 'get');
    }
  }

  private handleErrors<Reply>(error: HttpError, scope: AbortSignal, repeatable: boolean) {
    const {config, response, request, message} = error;
    if (response) {
      const body = response.data;
      notify(new ApiError(`${body?.statusCode} for ${config?.url}`), {
        ...reportOf(error),
        code: body?.statusCode,
        message: body?.message,
        responseData: redact(body),
      });
      if (body?.statusCode !== 401) throw error;
      return this.retry<Reply>(error, scope);
    }
    if (request) {
      notify(new ApiError(`No Response for ${config?.url}`), reportOf(error));
      trackError(error);
      if (!repeatable) throw error;
      return this.retry<Reply>(error, scope);
    }
    notify(new ApiError(`Unknown Error for ${config?.url}`), {message});
    trackError(error);
    throw error;
  }

  /** Sends a failed request once more, with a new token. */
  private async retry<Reply>(failed: HttpError, scope: AbortSignal): Promise<AxiosResponse<Reply>> {
    const token = await this.renewInstance(scope, failed);
    try {
      return await retryRequest<Reply>(token, {...failed.config, signal: scope});
    } catch (error) {
      throw scope.aborted ? new Cancelled() : error;
    }
  }
}

export const api = new Api();
