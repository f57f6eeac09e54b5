import {useDispatch} from 'react-redux';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {noop} from '@/core/values';
import {sltTokenData} from '@/store/auth/selectors';
import {isTokenExpired, renewTokenSurely} from '@/store/auth/token';
import type {Dispatch} from '@/store/storeAccess';

/** Replaces an expired token when the app comes back to the foreground. */
export const useRefreshTokenOnForeground = () => {
  const dispatch = useDispatch<Dispatch>();
  const token = useTypedSelector(sltTokenData);
  useOnAppForeground(() => {
    if (token && isTokenExpired(token)) dispatch(renewTokenSurely()).catch(noop);
  });
};
