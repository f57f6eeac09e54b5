import {StyleSheet, View} from 'react-native';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {UserName} from '@/common/labels/UserName';
import {AVATAR_SMALL} from '@/common/styleConstants';
import {theme} from '@/common/theme';

/** A person's photo and name. */
export const EngagementProfile = ({userId}: {userId: string}) => (
  <View style={styles.row}>
    <UserIdAvatar userId={userId} size={AVATAR_SMALL} />
    <UserName userId={userId} style={styles.name} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.mini},
  name: {flexShrink: 1},
});
