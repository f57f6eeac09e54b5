import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';
import {theme} from '@/common/theme';
import {deleteCalendar} from '@/store/profile/actions';

/** Asks before the user's external calendar is deleted. */
export const DesyncCalendarWarningModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const onPressConfirm = () => {
    dispatch(deleteCalendar.request());
    closeModal();
  };
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Are you sure?')}
      description={`${t('When you desync, your calendar will be deleted alongside all data within it. ')}\n${t('Do you wish to proceed?')}`}
    >
      <View style={styles.buttons}>
        <RoundedButton text={t('Cancel')} status={ButtonStatus.SECONDARY} onPress={closeModal} style={styles.button} />
        <RoundedButton text={t('Confirm')} onPress={onPressConfirm} style={styles.button} />
      </View>
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  buttons: {flexDirection: 'row', gap: theme.spacing.mini, marginTop: theme.spacing.regular},
  button: {flex: 1, width: 'auto'},
});
