import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useDelayState} from '@/common/hooks/useDelayState';
import {FullPageLoader, LoaderDescription, LoaderTitle} from '@/common/placeholders/FullPageLoader';
import {ContactSupport} from '@/common/support/ContactSupport';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {refreshSelf} from '@/store/auth/actions';
import {useConnectivity} from '../components/useConnectivity';

const SECOND = 1000;

/** Shown until the app knows who is signed in. Users who wait too long can log out or contact the support team. */
export const SessionRestoringLoader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const isOnline = useConnectivity();
  const isSlow = useDelayState(5 * SECOND);
  const isVerySlow = useDelayState(15 * SECOND);
  useEffect(() => {
    const timer = setTimeout(() => dispatch(refreshSelf.request()), 120 * SECOND);
    return () => clearTimeout(timer);
  }, [dispatch]);
  return (
    <FullPageLoader gap={theme.spacing.mini}>
      <LoaderTitle>
        {isOnline ? t('Getting your app ready...\nalmost there!') : t('No internet detected, retrying...')}
      </LoaderTitle>
      <LoaderDescription>
        {t('If this screen persists, please screenshot and report to us via help chat.')}
      </LoaderDescription>
      {isSlow && <LogoutButton />}
      {isVerySlow && isOnline && (
        <ContactSupport
          shouldAskForInfo
          issueText={t('Still facing any issues?\n')}
          prefilledMessage={t('Hi. My app is taking too long to load and start up.')}
        />
      )}
    </FullPageLoader>
  );
};

const LogoutButton = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{t('Stuck on loading?\n').trimEnd()}</Text>
      <TextLink
        text={t('Log Out and Try Again')}
        onPress={() => dispatch(showModalAction(ModalTypes.LOGOUT_MODAL))}
        textStyle={styles.link}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: {alignItems: 'center'},
  text: {color: theme.color.gray1},
  link: {textDecorationLine: 'underline'},
});
