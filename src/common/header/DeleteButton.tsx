import {useTranslation} from 'react-i18next';
import {IconButton} from '../buttons/IconButton';
import {theme} from '../theme';

/** For the header of a screen: deletes the thing that the screen shows. */
export const DeleteButton = ({onPress}: {onPress: () => void}) => {
  const {t} = useTranslation();
  return (
    <IconButton
      small
      name="trash"
      iconStyle={{color: theme.color.red}}
      accessibilityLabel={t('Delete')}
      onPress={onPress}
    />
  );
};
