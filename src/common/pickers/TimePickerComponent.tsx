import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {getDateFromMomenttz, getMomenttzFromDateValue} from '@/core/dates';
import {TimeDialog, type TimeDialogProps} from '@/platform/views/TimeDialog';
import {sltOrgTimezone} from '@/store/profile/organisationDetailSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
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
  const zone = useTypedSelector(sltOrgTimezone);
  if (!isVisible || !date) return null;
  const close = (picked?: Date) => {
    closeModal();
    if (picked) onDateChange(getMomenttzFromDateValue(picked, zone));
  };
  return <TimeDialog value={getDateFromMomenttz(date)} onClose={close} Frame={Frame} />;
};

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
