import {useTranslation} from 'react-i18next';
import {IconButton} from '../buttons/IconButton';
import {theme} from '../theme';

interface DeleteButtonProps {
  onPress: () => void;
  icon?: 'trash' | 'trash-2';
  color?: string;
}

/** For the header of a screen: deletes the thing that the screen shows. */
export const DeleteButton = ({onPress, icon = 'trash', color = theme.color.red}: DeleteButtonProps) => {
  const {t} = useTranslation();
  return <IconButton small name={icon} iconStyle={{color}} accessibilityLabel={t('Delete')} onPress={onPress} />;
};
