import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';

interface MembershipModalProps {
  closeModal: () => void;
  /** The staff member's name. */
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
