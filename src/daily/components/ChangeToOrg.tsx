import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {GenericModal} from '@/common/modals/GenericModal';
import {updateOrgClaim} from '@/store/profile/actions';

interface ChangeToOrgProps {
  closeModal: () => void;
  newOrgId: string;
  currOrgId: string;
  orgName: string;
}
/** Offers to switch to the organisation of a shift: nobody can clock in or out from another one. */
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
