import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {GenericModal} from '../../common/GenericModal';
import {ButtonStatus} from '../../common/RoundedButton';
import {updateOrgClaim} from '../state/actions';

interface MembershipModalProps {
  closeModal: () => void;
  /** Of the staff member. */
  name: string;
  currOrgName: string;
  /** Leaves the staff member's screen. */
  goBack: () => void;
}

export const ActivateUserOrg = ({
  closeModal,
  name,
  currOrgName,
  goBack,
  onJoinOrg,
}: MembershipModalProps & {onJoinOrg: () => void}) => (
  <GenericModal
    exitCross
    closeModal={closeModal}
    title="Reactivate Staff"
    description={`Welcome ${name} back to ${currOrgName}?`}
    buttonText="Reactivate"
    buttonPress={() => {
      onJoinOrg();
      goBack();
    }}
  />
);

export const DeactivateUserOrg = ({
  closeModal,
  name,
  currOrgName,
  isCurrUser,
  goBack,
  onLeaveOrg,
}: MembershipModalProps & {isCurrUser: boolean; onLeaveOrg: () => void}) => (
  <GenericModal
    exitCross
    closeModal={closeModal}
    title={isCurrUser ? 'Are you sure?' : 'Deactivate Staff'}
    description={
      isCurrUser
        ? 'The only way to undo this is to be reinvited by your manager.'
        : `Remove ${name} from ${currOrgName}?`
    }
    buttonText="Deactivate"
    buttonStatus={ButtonStatus.REJECTED}
    buttonPress={() => {
      onLeaveOrg();
      goBack();
    }}
  />
);

interface ChangeToOrgProps {
  closeModal: () => void;
  newOrgId: string;
  currOrgId: string;
  orgName: string;
}
/** A shift can only be clocked in the organisation that it belongs to. */
export const ChangeToOrg = ({closeModal, newOrgId, currOrgId, orgName}: ChangeToOrgProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Switch to {{orgName}}?', {orgName})}
      description={t('Looks like you are in another organization. Switch to {{orgName}} to clock in?', {orgName})}
      buttonText={t('Switch')}
      buttonPress={() => dispatch(updateOrgClaim.request({newOrgId, currOrgId}))}
    />
  );
};
