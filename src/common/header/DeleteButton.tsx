import {useTranslation} from 'react-i18next';
import {IconButton} from '../buttons/IconButton';
import {Spinner} from '../placeholders/Spinner';
import {theme} from '../theme';

/** For the header of a screen: deletes the thing that the screen shows. */
export const DeleteButton = ({isBusy, onPress}: {isBusy?: boolean; onPress: () => void}) => {
  const {t} = useTranslation();
  return isBusy ? (
    <Spinner size="small" height={44} style={{width: 44}} />
  ) : (
    <IconButton
      small
      name="trash"
      iconStyle={{color: theme.color.red}}
      accessibilityLabel={t('Delete')}
      onPress={onPress}
    />
  );
};
