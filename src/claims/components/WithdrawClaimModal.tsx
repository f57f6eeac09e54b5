import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {confirmation} from '@/common/modals/confirmation';
import {ClaimStatuses} from '@/model/claim';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {withdrawClaim} from '@/store/claims/actions';
import {sltClaimById} from '@/store/claims/claimSelectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';

interface Withdrawal {
  claimId: string;
  /** Goes back from the claim to the list of claims. */
  showClaims: () => void;
}

export const WithdrawClaimModal = confirmation(
  {
    title: 'Withdraw Claim?',
    text: 'You are about to withdraw your claim submission. Do you wish to continue?',
    button: 'Withdraw',
    status: ButtonStatus.REJECTED,
  },
  ({claimId, showClaims}: Withdrawal, dispatch) => {
    dispatch(withdrawClaim.request(claimId));
    showClaims();
  },
);

/** Stands in the header of a claim for as long as nobody has decided on it. */
export const WithdrawClaimButton = ({claimId}: {claimId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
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
