import {StyleSheet, View} from 'react-native';
import {sltUserById} from '@/store/team/selectors';
import {isUnnamed} from '@/store/team/users';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {theme} from '../theme';
import {UserAvatar} from './UserAvatar';

interface ApprovalGroupAvatarProps {
  /** Missing when any member of a group may approve. */
  approverId?: string | null;
  approved?: boolean;
  rejected?: boolean;
  size?: number;
}

/** The avatar of the person who approves something. Once they have decided, a tick or a cross covers it. */
export const ApprovalGroupAvatar = ({approverId, approved, rejected, size = 34}: ApprovalGroupAvatarProps) => {
  const user = useTypedSelector(state => sltUserById(state, {userId: approverId ?? ''}));
  const disc = {width: size, height: size, borderRadius: size / 2};
  return (
    <View style={disc}>
      {isUnnamed(user) ? (
        <View style={[styles.centred, styles.group, disc]}>
          <Icon name="users" size={size / 2} color={theme.color.gray1} />
        </View>
      ) : (
        <UserAvatar user={user} size={size} />
      )}
      {(approved || rejected) && (
        <View style={[styles.centred, styles.veil, disc]}>
          <Icon name={rejected ? 'x' : 'check'} size={size * 0.7} color={theme.color.white} style={styles.mark} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  group: {backgroundColor: theme.color.gray4},
  veil: {position: 'absolute', backgroundColor: 'rgba(255,255,255,0.67)'},
  mark: {textShadowColor: theme.color.black, textShadowOffset: {width: 0, height: 0}, textShadowRadius: 3},
});
