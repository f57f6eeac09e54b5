import {useTranslation} from 'react-i18next';
import {ModalComponent} from './ModalComponent';

interface Explanation {
  title: string;
  text: string;
}

const infoModal = ({title, text}: Explanation) => {
  const InfoModal = ({closeModal}: {closeModal: () => void}) => {
    const {t} = useTranslation();
    return (
      <ModalComponent
        isVisible
        closeModal={closeModal}
        title={t(title)}
        subtitle={t(text)}
        buttonText={t('Got it')}
        buttonPress={closeModal}
      />
    );
  };
  return InfoModal;
};

export const AnnouncementInfoModal = infoModal({
  title: 'Announcement Receipients',
  text: 'Announcements will be sent to Full-Time, Part-Time staffs as per selection',
});
export const HourInfoModal = infoModal({
  title: 'Off & Leave Hours',
  text: 'Hours input will be counted towards total work hours',
});
export const SendAppLinkInfoModal = infoModal({
  title: 'Send App Link to Staff',
  text: 'An SMS will be sent to staff with download link to Rostiva App',
});

/** Explains the mark, such as "+1", after a time that is on a later day. */
export const PlusOneModal = ({
  time,
  daysOver,
  closeModal,
}: {
  time: string;
  daysOver: string;
  closeModal: () => void;
}) => {
  const {t} = useTranslation();
  return (
    <ModalComponent
      isVisible
      closeModal={closeModal}
      title={t('What does {{daysOver}} mean?', {daysOver})}
      subtitle={t('Shift ends at {{time}} \n on the next day', {time})}
      buttonText={t('Got it')}
      buttonPress={closeModal}
    />
  );
};
