import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {onBackPress} from '@/platform/backButton';
import {sltCurrUser} from '@/store/auth/selectors';
import {updateOwnOp} from '@/store/auth/signIn';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {fetchOrgs} from '@/store/profile/actions';
import type {Dispatch} from '@/store/storeAccess';
import {IntroDeck} from '../components/IntroDeck';

/** Introduces the app. When the user is done with the slides, their sign-up is completed. */
export const FinishSetup = () => {
  const dispatch = useDispatch<Dispatch>();
  const navigation = useNavigation();
  const params = useScreenParams(OnboardingRoutes.FINISH_SETUP);
  const user = useTypedSelector(sltCurrUser);
  const [isSending, setIsSending] = useState(false);
  // the service may have refused the e-mail address: then the user can go back and change it
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => void dispatch(fetchOrgs.request()), [dispatch]);
  useEffect(() => {
    if (!hasFailed) return onBackPress(() => true);
    navigation.setOptions({headerShown: true, gestureEnabled: true});
  }, [navigation, hasFailed]);

  const finish = async () => {
    setIsSending(true);
    setHasFailed(!(await dispatch(updateOwnOp({...user, ...params.signUpInfo}))));
    setIsSending(false);
  };
  return <IntroDeck isBusy={isSending} handleFormSubmit={() => void finish()} />;
};
