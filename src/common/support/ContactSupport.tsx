import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type TextStyle} from 'react-native';
import {useDispatch} from 'react-redux';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';
import {useIntercom} from './useIntercom';

interface ContactSupportProps {
  /** The message that is already written when the chat opens. */
  prefilledMessage?: string;
  /** Whether to ask for a phone number first. The support team needs it when nobody is signed in. */
  shouldAskForInfo?: boolean;
  /** The text before the link, in the user's language. */
  issueText?: string;
  style?: StyleProp<TextStyle>;
}

export const ContactSupport = ({prefilledMessage, shouldAskForInfo = false, issueText, style}: ContactSupportProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {showIntercom} = useIntercom();
  const open = () => {
    if (!shouldAskForInfo) return void showIntercom(prefilledMessage);
    const infoFormMessageTemplate = prefilledMessage ?? '';
    dispatch(showModalAction(ModalTypes.CONTACT_SUPPORT_INFO_FORM_MODAL, {infoFormMessageTemplate}));
  };
  return (
    <View style={styles.block}>
      <Text style={[styles.text, style]}>{(issueText || t('Facing any issues?\n')).trimEnd()}</Text>
      <TextLink text={t('Contact Support')} onPress={open} textStyle={styles.link} />
    </View>
  );
};

const styles = StyleSheet.create({
  block: {alignItems: 'center'},
  text: {textAlign: 'center', color: theme.color.gray1},
  link: {textDecorationLine: 'underline'},
});
