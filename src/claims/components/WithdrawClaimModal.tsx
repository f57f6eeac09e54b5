import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {GenericModal} from '../../common/GenericModal';
import {useNavigate} from '../../common/hooks/navigation';
import {IconButton} from '../../common/IconButton';
import {ButtonStatus} from '../../common/RoundedButton';
import {showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {ProfileRoutes} from '../../core/routes';
import {useTypedCachedSelector} from '../../core/storeAccess';
import {ClaimStatuses} from '../../store/enums';
import {withdrawClaim} from '../state/actions';
import {sltClaimById} from '../state/claims';

interface WithdrawClaimModalProps {
  claimId: string;
  closeModal: () => void;
  /** Leaves the claim's screen. */
  showClaims: () => void;
}

export const WithdrawClaimModal = ({claimId, closeModal, showClaims}: WithdrawClaimModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Withdraw Claim?')}
      description={t('You are about to withdraw your claim submission. Do you wish to continue?')}
      buttonText={t('Withdraw')}
      buttonStatus={ButtonStatus.REJECTED}
      buttonPress={() => {
        dispatch(withdrawClaim.request(claimId));
        showClaims();
      }}
    />
  );
};

export type ClaimDetailsRoute = RouteProp<{details: {claimId: string}}, 'details'>;

/** Stands in the header of a claim for as long as nobody has decided on it. */
export const WithdrawClaimButton = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const {claimId} = useRoute<ClaimDetailsRoute>().params;
  const {status} = useTypedCachedSelector(sltClaimById, {id: claimId});
  if (status !== ClaimStatuses.PENDING) return null;
  const showClaims = () => navigate(ProfileRoutes.MY_CLAIMS);
  return (
    <IconButton
      small
      name="trash-2"
      accessibilityLabel={t('Withdraw')}
      onPress={() => dispatch(showModalAction(ModalTypes.WITHDRAW_CLAIM_MODAL, {claimId, showClaims}))}
    />
  );
};
