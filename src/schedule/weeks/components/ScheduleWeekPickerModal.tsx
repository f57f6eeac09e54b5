import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {BaseModal} from '@/common/modals/BaseModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Calendar} from '@/common/pickers/Calendar';
import {Text} from '@/common/Text';
import type {DateKey} from '@/core/dates';

interface ScheduleWeekPickerModalProps {
  closeModal: () => void;
  /** The Monday and the Sunday of the week that is shown. */
  startDate: DateKey;
  endDate: DateKey;
  /** Gets the day that was pressed. */
  onDatesChange: (day: Moment) => void;
}

const isDateBlocked = () => false;

/** A calendar in which a tap on any day chooses its week. */
export const ScheduleWeekPickerModal = ({
  closeModal,
  startDate,
  endDate,
  onDatesChange,
}: ScheduleWeekPickerModalProps) => {
  const {t} = useTranslation();
  const pick = (day: Moment) => {
    onDatesChange(day);
    closeModal();
  };
  return (
    <BaseModal closeModal={closeModal}>
      <Text role="heading" style={modalStyles.header}>
        {t('Select Week')}
      </Text>
      <Calendar initialDate={endDate} start={startDate} end={endDate} isDateBlocked={isDateBlocked} onPick={pick} />
    </BaseModal>
  );
};
