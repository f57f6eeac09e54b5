import {useTranslation} from 'react-i18next';
import {Image, StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';

/** Shows the chosen profile picture in a round frame, or a camera while there is none. */
export const ProfilePicFrame = ({uri}: {uri?: string}) => {
  const {t} = useTranslation();
  return (
    <View style={styles.frame}>
      {uri ? (
        <Image source={{uri}} accessibilityLabel={t('Photo')} style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name="camera" size={52} color={theme.color.gray3} />
      )}
    </View>
  );
};

const SIZE = 165;
const styles = StyleSheet.create({
  frame: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 4,
    borderColor: '#E6E6E6',
    borderRadius: SIZE / 2,
  },
});
