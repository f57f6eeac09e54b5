import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {GenericModal} from '@/common/modals/GenericModal';
import {theme} from '@/common/theme';
import {markWogiVirtualCardLinkAsOpened} from '@/store/engagement/actions';

interface OpenRewardLinkModalProps {
  closeModal: () => void;
  virtualCardId: string;
  handleOpenLink: () => void;
}

/** Asks before a gift card is opened for the first time, since it can't be refunded from then on. */
export const OpenRewardLinkModal = ({closeModal, virtualCardId, handleOpenLink}: OpenRewardLinkModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Open Reward Link?')}
      titleTextStyle={{fontFamily: theme.fontFamily.bold}}
      description={t('Please note that once you open the activation link, your voucher cannot be refunded.')}
      buttonText={t('Confirm')}
      buttonPress={() => {
        dispatch(markWogiVirtualCardLinkAsOpened.request(virtualCardId));
        handleOpenLink();
      }}
    />
  );
};
