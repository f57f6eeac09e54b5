import {useState, type ReactNode} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {CheckBox} from '@/common/forms/CheckBox';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {HelpArticleLinks} from '@/core/webPages';
import {navigationService} from '@/store/navigation/navigationService';
import {ProfileRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {removeUserAction} from '@/store/team/operations';

/** One effect, on a line of its own. */
const Effect = ({children}: {children?: ReactNode}) => (
  <Text>
    {'\n'}
    {children}
  </Text>
);

interface DeactivateUserModalProps {
  closeModal: () => void;
  userId: string;
  orgId: string;
  orgName: string;
  /** Leaves the staff member's screen. */
  goBack: () => void;
}

/** Lists the effects of a deactivation. The manager must tick that they have understood them before they can go on. */
export const DeactivateUserModal = ({closeModal, userId, orgId, orgName, goBack}: DeactivateUserModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const [isUnderstood, setIsUnderstood] = useState(false);
  const [isSending, setIsSending] = useState(false);

  const deactivate = async () => {
    setIsSending(true);
    const isDone = await dispatch(removeUserAction(userId, orgId));
    setIsSending(false);
    if (!isDone) return;
    closeModal();
    goBack();
  };
  const readMore = () => {
    closeModal();
    navigationService.navigate(ProfileRoutes.WEBVIEW, {
      title: t('Manage Leave'),
      uri: HelpArticleLinks.LEAVE_MANAGEMENT_FAQ,
    });
  };

  // a number such as <1> in the text means a place in this list: 1 is the verb, and 4 the link
  const sentence = ['', <Text key={1} style={styles.verb} />, '', ''];
  const link = <Text key={4} onPress={readMore} style={styles.link} />;
  const effect = <Effect>{sentence}</Effect>;
  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Deactivate Staff')}>
      <Text style={styles.text}>
        <Trans
          t={t}
          i18nKey="Deactivation will<1>• <1>Revoke</1> staff’s access to {{orgName}}.</1><2>• <1>Remove</1> all of staff’s existing published & unpublished shifts assigned from today onwards.</2><3>• <1>Pause</1> staff’s leave accrual calculation. <4>Read more</4></3><4>• <1>Remove</1> staff from all ongoing, pending and draft challenges in Plumora.</4>"
          values={{orgName}}
          components={{1: effect, 2: effect, 3: <Effect>{[...sentence, link]}</Effect>, 4: effect}}
        />
      </Text>
      <Text style={styles.text}>{t('Staff’s historical data would remain in the system.')}</Text>
      <CheckBox
        checked={isUnderstood}
        onPress={setIsUnderstood}
        label={t('I have read through and understand all of the above effects of deactivation')}
        style={styles.box}
      />
      <RoundedButton
        text={isSending ? t('Processing...') : t('Proceed to Deactivate')}
        status={ButtonStatus.REJECTED}
        disabled={!isUnderstood || isSending}
        onPress={() => void deactivate()}
      />
    </GenericModal>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  text: {marginBottom: spacing.mini},
  verb: {fontFamily: fontFamily.semiBold, color: color.red},
  link: {color: color.turquoise},
  box: {marginBottom: spacing.mini},
});
