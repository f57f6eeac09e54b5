import {useTranslation} from 'react-i18next';
import {IconButton} from '../buttons/IconButton';
import {theme} from '../theme';
import {useIntercom} from './useIntercom';

/** Opens the support chat. */
export const SupportIcon = () => {
  const {t} = useTranslation();
  const {showIntercom} = useIntercom();
  return (
    <IconButton
      name="headphones"
      accessibilityLabel={t('Customer Support')}
      iconStyle={{fontSize: 20, color: theme.color.navy}}
      onPress={() => void showIntercom()}
    />
  );
};
