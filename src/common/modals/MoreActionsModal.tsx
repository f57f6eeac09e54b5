import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {GenericModal} from './GenericModal';

interface Option {
  label: string;
  iconName: IconName;
  handlePress: () => void;
  disabled?: boolean;
  /** Draws the action as disabled. A press then tells why. */
  isDimmed?: boolean;
}

interface MoreActionsModalProps {
  closeModal: () => void;
  options: readonly Option[];
}

/** A list of actions, one on each line. */
export const MoreActionsModal = ({options, closeModal}: MoreActionsModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal exitCross title={t('More Actions')} closeModal={closeModal}>
      {options.map(option => (
        <MoreActionsOption key={option.label} {...option} />
      ))}
    </GenericModal>
  );
};

const MoreActionsOption = ({iconName, label, handlePress, disabled, isDimmed = disabled}: Option) => {
  const color = isDimmed ? theme.color.gray3 : theme.color.navy;
  return (
    <Touchable disabled={disabled} aria-disabled={isDimmed} onPress={handlePress} style={styles.option}>
      <Icon name={iconName} size={20} color={color} />
      <Text style={{color}}>{label}</Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.mini,
    minHeight: 48,
    borderBottomWidth: 2,
    borderColor: theme.color.gray4,
  },
});
