import {useCallback} from 'react';
import {useDispatch} from 'react-redux';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {notify} from '@/core/notify';
import {exponentialBackoff} from '@/core/retry';
import {sltTokenData} from '@/store/auth/selectors';
import {isTokenExpired, onAuthTokenUpdate, refreshToken} from '@/store/auth/token';
import type {Dispatch} from '@/store/storeAccess';

/** Asks for a fresh token and applies it: the user's place in the organisation may have changed. */
export const useRefreshToken = () => {
  const dispatch = useDispatch<Dispatch>();
  return useCallback(async () => {
    const token = await refreshToken();
    if (token) dispatch(onAuthTokenUpdate(token));
  }, [dispatch]);
};

/** A phone that slept for long wakes up with a token that has expired. Without network this waits for it. */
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
