import {StyleSheet, View} from 'react-native';
import {Icon} from '../Icon';
import {STATUS_BADGE_HEIGHT} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';

/** Shown for a person who is still to be chosen. It is as high as an avatar with its badge. */
export const AvatarEmpty = ({text}: {text?: string}) => (
  <View style={styles.column}>
    <View style={styles.disc}>
      <Icon name="plus" size={20} color={theme.color.gray2} />
    </View>
    {text ? (
      <Text numberOfLines={1} style={styles.caption}>
        {text}
      </Text>
    ) : null}
  </View>
);

const size = theme.avatarSizes.regular;
const styles = StyleSheet.create({
  column: {width: 60, alignItems: 'center', paddingTop: STATUS_BADGE_HEIGHT},
  disc: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.color.gray3,
    backgroundColor: theme.color.white,
  },
  caption: {fontSize: 12, color: theme.color.gray1},
});
