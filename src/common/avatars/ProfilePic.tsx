import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {BaseAvatar} from './BaseAvatar';

interface ProfilePicProps {
  /** The address of the picture. Without one, the initials are shown. */
  source?: string | null;
  name?: string;
  editable: boolean;
  onChangeImageUrl: () => void;
}

/** The large round picture of a profile. */
export const ProfilePic = ({source, name, editable, onChangeImageUrl}: ProfilePicProps) => {
  const {t} = useTranslation();
  return (
    <Touchable
      disabled={!editable}
      accessibilityRole={editable ? 'button' : 'none'}
      accessibilityLabel={editable ? t('Add display picture') : undefined}
      onPress={onChangeImageUrl}
      style={styles.frame}
    >
      <BaseAvatar src={source} name={name} size={SIZE} />
    </Touchable>
  );
};

const SIZE = 200;
const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    overflow: 'hidden',
    borderWidth: 0.5,
    borderRadius: SIZE,
    borderColor: theme.color.gray1,
  },
});
