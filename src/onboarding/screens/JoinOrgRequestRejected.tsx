import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {Button} from '@/common/buttons/Button';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useStack} from '@/common/hooks/navigation';
import {TrackingEventTypes} from '@/core/analytics';
import {Findable} from '@/platform/views/Findable';
import {NoOrgRoutes} from '@/store/navigation/routes';
import {recordJoinStep} from '@/store/onboarding/noOrgEpics';
import type {Dispatch} from '@/store/storeAccess';
import {RequestScreen} from '../components/RequestScreen';
import {UnhappyCallerPicture} from '../components/UnhappyCallerPicture';

export const JoinOrgRequestRejected = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {replace} = useStack();
  useScreenTracking('Join Org Request Rejected', TrackingEventTypes.CRITICAL_FLOW_JOIN_ORG);
  const askAgain = () => {
    dispatch(recordJoinStep('JoinOrgRequestRejected', 'Resend Join Org Request'));
    replace(NoOrgRoutes.NO_ORG_AND_SECTION, {isSectionless: true});
  };
  return (
    <RequestScreen
      title={t('Sorry, your request was\nrejected :(')}
      picture={UnhappyCallerPicture}
      text={t(
        'Don’t worry, Your manager might have accidentally rejected your request. You can re-enter the code and ask your manager to approve it.',
      )}
    >
      <Findable label="CreateNewJoinRequest">
        <Button
          text={t('Create new Join Request')}
          onPress={askAgain}
          style={{paddingHorizontal: 16, borderRadius: 8}}
        />
      </Findable>
    </RequestScreen>
  );
};
