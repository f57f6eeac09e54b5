import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';

interface DayOffProbationPeriodAssignModalProps {
  closeModal: () => void;
  typeId: string;
  /** Already formatted for display. */
  probationPeriodEndDate: string;
  assignLeave: () => void;
}

/** Tells a manager that the person is still on probation, and asks whether to assign the leave anyway. */
export const DayOffProbationPeriodAssignModal = ({
  closeModal,
  typeId,
  probationPeriodEndDate,
  assignLeave,
}: DayOffProbationPeriodAssignModalProps) => {
  const {t} = useTranslation();
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const dayOffNameAndShortForm = type ? `${type.name} (${type.shortForm})` : '';
  return (
    <GenericModal
      closeModal={closeModal}
      title={t('Staff has not completed the probation period. Assign leave anyway?')}
      description={t('Staff is only eligible for {{ dayOffNameAndShortForm }} from {{ probationPeriodEndDate }}.', {
        dayOffNameAndShortForm,
        probationPeriodEndDate,
      })}
    >
      <Text style={[modalStyles.text, styles.question]}>
        {t('Are you sure you want to assign the leave to them anyway?')}
      </Text>
      <RoundedButton
        text={t('Assign Anyway')}
        status={ButtonStatus.REJECTED}
        onPress={() => {
          assignLeave();
          closeModal();
        }}
        style={styles.button}
      />
      <RoundedButton text={t('Cancel')} status={ButtonStatus.SECONDARY} onPress={closeModal} style={styles.button} />
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  question: {marginTop: theme.spacing.mini},
  button: {marginTop: theme.spacing.mini},
});
