import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {BUTTON_COLORS, BUTTON_STYLES, Button} from '@/common/buttons/Button';
import {GenericModal} from '@/common/modals/GenericModal';
import {theme} from '@/common/theme';
import {Findable} from '@/platform/views/Findable';

interface OTPModalProps {
  closeModal: () => void;
  onVerifyPress: () => void;
  onNotNowPress: () => void;
}

/** Opens when users are about to leave without entering the code, and asks whether they really want to. */
export const OTPModal = ({closeModal, onVerifyPress, onNotNowPress}: OTPModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Number not verified yet')}
      description={t('Your phone number has not been verified yet. Please verify it first.')}
    >
      <View style={{gap: theme.spacing.tiny}}>
        <Findable label="VerifyNumberButton">
          <Button text={t('Verify my number')} onPress={onVerifyPress} style={{borderRadius: 8}} />
        </Findable>
        <Findable label="NotNowButton">
          <Button
            text={t('Not now')}
            color={BUTTON_COLORS.GREY}
            type={BUTTON_STYLES.SECONDARY}
            onPress={onNotNowPress}
            style={{borderRadius: 8}}
          />
        </Findable>
      </View>
    </GenericModal>
  );
};
