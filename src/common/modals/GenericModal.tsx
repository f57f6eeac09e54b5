import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {IconButton} from '../buttons/IconButton';
import {RoundedButton, type ButtonStatus} from '../buttons/RoundedButton';
import {Text} from '../Text';
import {theme} from '../theme';
import {BaseModal} from './BaseModal';
import {modalStyles} from './modalStyles';

interface GenericModalProps {
  closeModal: () => void;
  title?: string;
  description?: string;
  exitCross?: boolean;
  /** Runs instead of `closeModal` when the cross is pressed. */
  onExitPress?: () => void;
  buttonText?: string;
  /** Runs on a press of the button. The modal closes afterwards. */
  buttonPress?: () => void;
  buttonStatus?: ButtonStatus;
  buttonDisabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  descriptionTextStyle?: StyleProp<TextStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  /** Whether the content scrolls when it is too tall. False for a list, which scrolls itself. */
  scrolls?: boolean;
  children?: ReactNode;
}

/** A modal with at most one button, which also closes it. */
export const GenericModal = ({
  closeModal,
  title,
  description,
  exitCross,
  onExitPress = closeModal,
  buttonText,
  buttonPress,
  buttonStatus,
  buttonDisabled,
  buttonStyle,
  buttonTextStyle,
  titleTextStyle,
  descriptionTextStyle,
  modalStyle,
  scrolls = true,
  children,
}: GenericModalProps) => {
  const {t} = useTranslation();
  const content = (
    <>
      {title ? (
        <Text role="heading" style={[modalStyles.header, titleTextStyle]}>
          {title}
        </Text>
      ) : null}
      {description ? <Text style={[modalStyles.text, descriptionTextStyle]}>{description}</Text> : null}
      {children}
    </>
  );
  return (
    <BaseModal closeModal={closeModal} modalStyle={modalStyle}>
      {exitCross && (
        <IconButton name="x" small accessibilityLabel={t('Close')} onPress={onExitPress} style={styles.exitCross} />
      )}
      {scrolls ? (
        <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
          {content}
        </ScrollView>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {buttonText ? (
        <RoundedButton
          text={buttonText}
          status={buttonStatus}
          disabled={buttonDisabled}
          onPress={() => {
            buttonPress?.();
            closeModal();
          }}
          style={[styles.button, buttonStyle]}
          fontStyle={buttonTextStyle}
        />
      ) : null}
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  exitCross: {alignSelf: 'flex-end', marginTop: -14, marginRight: -14},
  content: {flexGrow: 0, flexShrink: 1},
  button: {marginTop: theme.spacing.mini, borderWidth: 0},
});
