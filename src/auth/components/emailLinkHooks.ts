import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getInitialLink, onLink} from '@/platform/links';
import {identity} from '@/platform/services/identity';
import {authAttemptEmailLink, authResetEmailLink} from '@/store/auth/actions';
import {sltEmailLinkUrl, sltIsLoggedIn} from '@/store/auth/selectors';
import {AuthRoutes} from '@/store/navigation/routes';

/** Keeps in the store a sign-in link that opens the app or arrives while it runs, until the user is signed in. */
export const useEmailLinkLoginListener = () => {
  const dispatch = useDispatch();
  const isLoggedIn = useTypedSelector(sltIsLoggedIn);
  const heldLink = useTypedSelector(sltEmailLinkUrl);

  useEffect(() => {
    if (isLoggedIn) return;
    return onLink(link => {
      if (identity.isEmailLink(link)) dispatch(authAttemptEmailLink(link));
    });
  }, [dispatch, isLoggedIn]);
  useEffect(() => {
    void getInitialLink().then(link => {
      if (link && identity.isEmailLink(link)) dispatch(authAttemptEmailLink(link));
    });
  }, [dispatch]);
  useEffect(() => {
    if (isLoggedIn && heldLink) dispatch(authResetEmailLink());
  }, [dispatch, isLoggedIn, heldLink]);
};

/** When the store holds a sign-in link, opens the screen that verifies it, whichever sign-in screen is open. */
export const useEmailLinkVerification = () => {
  const navigate = useNavigate();
  const url = useTypedSelector(sltEmailLinkUrl);
  useEffect(() => {
    if (url) navigate(AuthRoutes.EMAIL_LINK_VERIFICATION);
  }, [navigate, url]);
};
