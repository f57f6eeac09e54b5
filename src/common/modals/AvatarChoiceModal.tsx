import {StyleSheet} from 'react-native';
import {NamedUserAvatar} from '../avatars/NamedUserAvatar';
import {RoundedButton} from '../buttons/RoundedButton';
import {Text} from '../Text';
import {theme} from '../theme';
import {GenericModal} from './GenericModal';
import {modalStyles} from './modalStyles';

interface AvatarChoiceModalProps {
  closeModal: () => void;
  userId: string;
  text: string;
  choices: readonly {key: string; text: string; onPress: () => void}[];
  /** Runs after a choice, to leave the screen below the modal. */
  goBack?: () => void;
}

/** Lets the user choose something for a person, whose avatar stands at the top. */
export const AvatarChoiceModal = ({closeModal, userId, text, choices, goBack}: AvatarChoiceModalProps) => (
  <GenericModal exitCross closeModal={closeModal}>
    <NamedUserAvatar userId={userId} size={theme.avatarSizes.regular} />
    <Text style={[modalStyles.text, styles.text]}>{text}</Text>
    {choices.map(choice => (
      <RoundedButton
        key={choice.key}
        text={choice.text}
        onPress={() => {
          choice.onPress();
          closeModal();
          goBack?.();
        }}
        style={styles.choice}
        fontStyle={styles.choiceText}
      />
    ))}
  </GenericModal>
);

const styles = StyleSheet.create({
  text: {marginTop: theme.spacing.mini},
  choice: {
    marginBottom: theme.spacing.mini,
    borderColor: theme.color.yellow,
    backgroundColor: theme.color.yellow,
  },
  choiceText: {color: theme.color.navy},
});
