import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';
import type {User} from '@/model/user';

interface BaseUserShiftAvatarProps {
  user: User;
  /** The person has a slot in the shift. */
  assigned?: boolean;
  unavailable?: boolean;
}

/** A person's picture: ticked when they are in the shift, pale when they are not available. */
export const BaseUserShiftAvatar = memo(function BaseUserShiftAvatar({
  user,
  assigned = false,
  unavailable = false,
}: BaseUserShiftAvatarProps) {
  return (
    <View>
      <UserAvatar user={user} size={size} />
      {assigned ? (
        <View style={[styles.disc, styles.assigned]}>
          <Icon name="check" size={30} color={theme.color.white} />
        </View>
      ) : (
        unavailable && <View style={[styles.disc, styles.unavailable]} />
      )}
    </View>
  );
});

const size = theme.avatarSizes.regular;
const styles = StyleSheet.create({
  disc: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
  },
  // dense enough that the initials below don't mix with the tick
  assigned: {backgroundColor: 'rgba(60,190,150,0.93)'},
  unavailable: {backgroundColor: 'rgba(255,255,255,0.65)'},
});
