import {useEffect, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {BUTTON_SIZES, Button} from '@/common/buttons/Button';
import {FadeIn} from '@/common/FadeIn';
import {useDelayState} from '@/common/hooks/useDelayState';
import {OnBoardingBase} from '@/common/layout/OnBoardingBase';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {noop} from '@/core/values';
import {logoutUser} from '@/store/auth/operations';
import {renewTokenSurely} from '@/store/auth/token';
import {refreshUserSession} from '@/store/profile/actions';
import type {Dispatch} from '@/store/storeAccess';

/** For so many milliseconds nothing is shown. Usually the new token is there by then. */
const GRACE = 2000;
/** After so many seconds the user is asked to log out and in again. */
const PATIENCE = 12;
const centred = {textAlign: 'center'} as const;

/** Shown when the user belongs to an organisation, but their token does not say so yet. Fetches a new token. */
export const LoggedinNoToken = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const isShown = useDelayState(GRACE);
  const isOver = useDelayState(PATIENCE * 1000);
  useEffect(() => {
    const shown = new AbortController();
    dispatch(renewTokenSurely(shown.signal)).catch(noop);
    dispatch(refreshUserSession.request());
    return () => shown.abort();
  }, [dispatch]);

  const signOut = () => {
    dispatch(refreshUserSession.request());
    void dispatch(logoutUser());
  };
  if (!isShown) return null;
  return (
    <FadeIn style={{flex: 1}}>
      <OnBoardingBase titleText="" childrenStyle={{gap: 16}}>
        {isOver ? (
          <>
            <Typography.Subheader role="heading" color={theme.color.navy}>
              {t('Oops!')}
            </Typography.Subheader>
            <Typography.BodyL style={centred}>
              {t('Facing a blank page? Don’t worry! A quick log out and log back in should fix the issue!')}
            </Typography.BodyL>
            <Button text={t('Logout')} size={BUTTON_SIZES.MEDIUM} onPress={signOut} style={{borderRadius: 8}} />
          </>
        ) : (
          <>
            <Spinner />
            <Typography.BodyL style={centred}>
              <Trans
                t={t}
                i18nKey="Hold tight, our system is updating in <1></1>."
                components={{1: <Countdown countdown={PATIENCE - GRACE / 1000} />}}
              />
            </Typography.BodyL>
            <Typography.BodyL style={centred}>{t("It won't take long, thanks for being patient!")}</Typography.BodyL>
          </>
        )}
      </OnBoardingBase>
    </FadeIn>
  );
};

/** Shows the seconds that are left. */
const Countdown = ({countdown}: {countdown: number}) => {
  const [left, setLeft] = useState(countdown);
  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return <Text>{`${left}s`}</Text>;
};
