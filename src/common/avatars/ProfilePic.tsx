import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {Typography} from '../Typography';
import {BaseAvatar} from './BaseAvatar';

interface ProfilePicProps {
  /** The address of the picture. Without one, the initials are shown. */
  source?: string | null;
  name?: string;
  editable: boolean;
  onChangeImageUrl: () => void;
}

/** The large round picture of a profile. A press changes it. */
export const ProfilePic = ({source, name, editable, onChangeImageUrl}: ProfilePicProps) => {
  const {t} = useTranslation();
  return (
    <Touchable
      disabled={!editable}
      accessibilityRole={editable ? 'button' : 'none'}
      onPress={onChangeImageUrl}
      style={styles.area}
    >
      <View style={styles.frame}>
        <BaseAvatar src={source} name={name} size={SIZE} />
      </View>
      {editable && <Typography.BodyM>{t('Add display picture')}</Typography.BodyM>}
    </Touchable>
  );
};

const SIZE = 200;
const styles = StyleSheet.create({
  area: {alignSelf: 'center', alignItems: 'center', gap: theme.spacing.mini},
  frame: {
    overflow: 'hidden',
    borderWidth: 0.5,
    borderRadius: SIZE,
    borderColor: theme.color.gray1,
  },
});
