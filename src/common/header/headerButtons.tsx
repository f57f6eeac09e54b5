import {useTranslation} from 'react-i18next';
import {IconButton} from '../buttons/IconButton';

interface HeaderButtonProps {
  onPress: () => void;
  testID?: string;
}
export const HeaderBackButton = ({onPress, testID}: HeaderButtonProps) => {
  const {t} = useTranslation();
  return <IconButton name="arrow-left" small accessibilityLabel={t('Back')} onPress={onPress} testID={testID} />;
};
export const CloseButton = ({onPress, testID = 'CloseButton'}: HeaderButtonProps) => {
  const {t} = useTranslation();
  return <IconButton name="x" small accessibilityLabel={t('Close')} onPress={onPress} testID={testID} />;
};
