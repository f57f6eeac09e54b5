import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {noop} from '@/core/values';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import {Text} from '../Text';
import {theme} from '../theme';
import {BaseModal} from './BaseModal';
import {modalStyles} from './modalStyles';

export interface ModalComponentProps {
  isVisible: boolean;
  closeModal: () => void;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  /** The buttons don't close the modal: their own functions do that. */
  buttonText?: string;
  buttonPress?: () => void;
  buttonStatus?: ButtonStatus;
  secondaryButtonText?: string;
  secondaryButtonPress?: () => void;
  preventBackdropClose?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A modal with a row of one or two buttons. */
export const ModalComponent = ({
  isVisible,
  closeModal,
  title,
  titleStyle,
  subtitle,
  subtitleStyle,
  buttonText,
  buttonPress,
  buttonStatus,
  secondaryButtonText,
  secondaryButtonPress,
  preventBackdropClose,
  contentStyle,
  children,
}: ModalComponentProps) => (
  <BaseModal
    isVisible={isVisible}
    closeModal={closeModal}
    onBackdropPress={preventBackdropClose ? noop : closeModal}
    modalStyle={contentStyle}
  >
    <ScrollView style={styles.content} contentContainerStyle={styles.centred} keyboardShouldPersistTaps="handled">
      <Text role="heading" style={[modalStyles.header, titleStyle]}>
        {title}
      </Text>
      {subtitle ? <Text style={[modalStyles.text, subtitleStyle]}>{subtitle}</Text> : null}
      {children}
    </ScrollView>
    <View style={styles.buttons}>
      {secondaryButtonText ? (
        <RoundedButton
          text={secondaryButtonText}
          status={ButtonStatus.SECONDARY}
          onPress={secondaryButtonPress}
          style={styles.besides}
        />
      ) : null}
      {buttonText ? (
        <RoundedButton
          text={buttonText}
          status={buttonStatus}
          onPress={buttonPress}
          style={secondaryButtonText ? styles.besides : styles.alone}
        />
      ) : null}
    </View>
  </BaseModal>
);

const styles = StyleSheet.create({
  content: {flexGrow: 0, flexShrink: 1},
  centred: {flexGrow: 1, alignItems: 'center'},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    gap: theme.spacing.tiny,
    marginTop: theme.spacing.mini,
  },
  besides: {flexShrink: 1, width: 'auto', minWidth: 110},
  alone: {width: 'auto', minWidth: 150},
});
