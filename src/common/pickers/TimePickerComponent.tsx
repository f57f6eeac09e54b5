import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {TimeDialog, type TimeDialogProps} from '@/platform/views/TimeDialog';
import {ModalComponent} from '../modals/ModalComponent';

interface TimePickerComponentProps {
  isVisible: boolean;
  /** A time in the organisation's time zone. The picked time has the same date. */
  date: Moment | null | undefined;
  onDateChange: (picked: Moment) => void;
  /** Called whenever the dialog closes, before `onDateChange`. */
  closeModal: () => void;
}

/** The phone's dialog for picking a time. It shows times in the organisation's time zone. */
export const TimePickerComponent = ({isVisible, date, onDateChange, closeModal}: TimePickerComponentProps) => {
  if (!isVisible || !date) return null;
  const close = (picked?: Date) => {
    closeModal();
    if (picked)
      onDateChange(date.clone().set({...startOfMinute, hour: picked.getHours(), minute: picked.getMinutes()}));
  };
  // The dialog works in the phone's zone. This day has every time of day there: no zone changed its clocks on it.
  const value = new Date(2024, 0, 15, date.hour(), date.minute());
  return <TimeDialog value={value} onClose={close} Frame={Frame} />;
};
const startOfMinute = {second: 0, millisecond: 0};

const Frame: TimeDialogProps['Frame'] = ({confirm, cancel, children}) => {
  const {t} = useTranslation();
  return (
    <ModalComponent
      isVisible
      closeModal={cancel}
      title={t('Input Time')}
      buttonText={t('OK')}
      buttonPress={confirm}
      secondaryButtonText={t('Cancel')}
      secondaryButtonPress={cancel}
    >
      {children}
    </ModalComponent>
  );
};
