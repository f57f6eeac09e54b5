import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../app/store';
import {useTypedSelector} from '../core/storeAccess';
import {sltCurrentSection} from '../store/selectors/sections';
import {inviteUsersAction} from '../team/state/operations';
import {TextLink} from './TextLink';
import {theme} from './theme';

interface InviteLinkProps {
  userIds: readonly string[];
  text: string;
  /** Says so in its text, and invites nobody twice. */
  isSent?: boolean;
  /** The service has sent them. */
  onSent?: () => void;
  accessibilityLabel?: string;
}

/** Has the service ask people to join the app. */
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
