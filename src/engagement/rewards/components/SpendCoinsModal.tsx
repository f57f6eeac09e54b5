import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {sltOwCoinBalance} from '@/store/engagement/rewards/coinSelectors';
import {sltIsRedeeming} from '@/store/engagement/rewards/redemptionSelectors';

interface SpendCoinsModalProps {
  closeModal: () => void;
  cost: number;
  /** Spends the coins. */
  order: () => void;
  /** The text. It tells how many coins are left afterwards. */
  children: (leftOverBalance: number) => ReactNode;
}

/** Asks before coins are spent. */
export const SpendCoinsModal = ({closeModal, cost, order, children}: SpendCoinsModalProps) => {
  const {t} = useTranslation();
  const leftOverBalance = (useTypedSelector(sltOwCoinBalance) ?? 0) - cost;
  const isOff = useTypedSelector(sltIsRedeeming) || leftOverBalance < 0;
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Redeem Reward?')}
      titleTextStyle={{fontFamily: theme.fontFamily.bold}}
      buttonText={t('Confirm')}
      buttonStatus={isOff ? ButtonStatus.DISABLED : ButtonStatus.PRIMARY}
      buttonPress={order}
    >
      {children(leftOverBalance)}
      <Text style={modalStyles.text}>{t('Do you wish to proceed?')}</Text>
    </GenericModal>
  );
};
