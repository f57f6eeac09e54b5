import {StyleSheet, View} from 'react-native';
import {BaseAvatar} from '@/common/avatars/BaseAvatar';
import {CustomIcon} from '@/common/CustomIcon';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {UserNotification} from '@/model/notification';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getOrgPhotoById} from '@/store/profile/selectors';
import {ageDisplay} from './ageDisplay';

const PICTURE = 42;

/** One notification of the list. It has a grey ground until it has been read. */
export const NotificationItem = ({item}: {item: UserNotification}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const photoURL = useTypedCachedSelector(getOrgPhotoById, {orgId: item.orgId ?? ''});
  return (
    <View style={[styles.row, !item.read && styles.unread]}>
      {photoURL ? (
        <BaseAvatar src={photoURL} size={PICTURE} />
      ) : (
        <View style={styles.picture}>
          <CustomIcon name="shop" color={theme.color.white} />
        </View>
      )}
      <View style={styles.texts}>
        <Typography.LabelS color={theme.color.navy}>{item.title}</Typography.LabelS>
        <Typography.BodyS color={theme.color.gray1}>{item.message}</Typography.BodyS>
      </View>
      <Typography.BodyS color={theme.fontColors.secondary}>{ageDisplay(momenttz(item.createdAt))}</Typography.BodyS>
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.mini,
    paddingVertical: spacing.mini,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 1,
    borderBottomColor: color.white,
  },
  unread: {backgroundColor: color.gray4},
  picture: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PICTURE / 2,
    backgroundColor: color.turquoise,
  },
  texts: {flex: 1},
});
