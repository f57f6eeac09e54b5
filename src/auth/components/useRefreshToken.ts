import {useCallback} from 'react';
import {useDispatch} from 'react-redux';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {notify} from '@/core/notify';
import {exponentialBackoff} from '@/core/retry';
import {sltTokenData} from '@/store/auth/selectors';
import {isTokenExpired, onAuthTokenUpdate, refreshToken} from '@/store/auth/token';
import type {Dispatch} from '@/store/storeAccess';

/** Returns a function that fetches and applies a fresh token, since the user's place in the organisation may change. */
export const useRefreshToken = () => {
  const dispatch = useDispatch<Dispatch>();
  return useCallback(async () => {
    const token = await refreshToken();
    if (token) dispatch(onAuthTokenUpdate(token));
  }, [dispatch]);
};

/** Replaces an expired token when the app comes back to the foreground. Without network it tries until there is one. */
export const useRefreshTokenOnForeground = () => {
  const token = useTypedSelector(sltTokenData);
  const refresh = useRefreshToken();
  useOnAppForeground(() => {
    if (!token || !isTokenExpired(token)) return;
    exponentialBackoff(refresh, {timeout: 30_000}).catch(error =>
      notify(error, {errorClass: 'AuthError', context: 'User Token Refresh On Foreground Error'}),
    );
  });
};
