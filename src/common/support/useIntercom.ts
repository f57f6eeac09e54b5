import {notify} from '@/core/notify';
import {getMessagingToken} from '@/core/pushToken';
import {withTimeout} from '@/core/retry';
import type {OwnUser} from '@/model/user';
import {supportChat} from '@/platform/services/supportChat';
import {sltCurrOrgId} from '@/store/auth/selectors';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {sltUserLanguageCode} from '@/store/profile/userSettingSelectors';
import {getFullName} from '@/store/team/users';
import {useTypedSelector} from '../hooks/useTypedSelector';

interface Identification {
  user: OwnUser;
  orgName: string;
  orgId: string;
  languageCode?: string | null;
}

/** Gives the chat the phone's push token, so that replies reach the phone. */
const getFcmTokenAndUpdate = async () => {
  const token = await getMessagingToken();
  if (token) await supportChat.sendPushToken(token);
};

/** Tells the support team who is writing. */
const setupIntercom = async ({user, orgName, orgId, languageCode}: Identification) => {
  await supportChat.registerUser(user.uid);
  await supportChat.update({
    custom_attributes: {accessLevel: user.orgUser?.accessLevel},
    name: getFullName(user),
    phone: user.phoneNumber ?? '',
    companies: [{company_id: orgId, name: orgName}],
    ...(languageCode && {language_override: languageCode}),
  });
  await getFcmTokenAndUpdate();
};
/** Before the sign-in, the user writes as an anonymous visitor. */
export const setupIntercomForUnidentifiedUser = () => supportChat.registerVisitor();

const PATIENCE = 5000;

export const useIntercom = () => {
  const user = useTypedSelector(({session}) => session.user);
  const orgName = useTypedSelector(sltCurrOrgName);
  const orgId = useTypedSelector(sltCurrOrgId);
  const languageCode = useTypedSelector(sltUserLanguageCode);
  /** Opens the support chat. A given message is already written in it. */
  const showIntercom = async (message?: string) => {
    // people who need help get the chat even when telling who they are has failed
    if (user) await withTimeout(setupIntercom({user, orgName, orgId, languageCode}), PATIENCE).catch(notify);
    await supportChat.open(message);
  };
  return {showIntercom};
};
