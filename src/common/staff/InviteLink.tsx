import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {sltCurrentSection} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {inviteUsersAction} from '@/store/team/operations';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {TextLink} from '../TextLink';
import {theme} from '../theme';

interface InviteLinkProps {
  userIds: readonly string[];
  text: string;
  /** Whether the people have been invited. A press then does nothing, and `text` should say so. */
  isSent?: boolean;
  /** Called when the service has sent the invitations. */
  onSent?: () => void;
  accessibilityLabel?: string;
}

/** A link that makes the service invite people to the app. */
export const InviteLink = ({userIds, isSent, onSent, ...link}: InviteLinkProps) => {
  const dispatch = useDispatch<Dispatch>();
  const {id: sectionId} = useTypedSelector(sltCurrentSection);
  const [isSending, setIsSending] = useState(false);
  const invite = async () => {
    setIsSending(true);
    if (await dispatch(inviteUsersAction(userIds, sectionId))) onSent?.();
    setIsSending(false);
  };
  const isOff = isSent || isSending;
  return (
    <TextLink
      {...link}
      accessibilityRole="button"
      onPress={isOff ? undefined : () => void invite()}
      textStyle={isOff && styles.off}
    />
  );
};

const styles = StyleSheet.create({off: {color: theme.color.gray2}});
