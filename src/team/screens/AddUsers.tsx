import {useCloseForm, useNavigate} from '../../common/hooks/navigation';
import {ProfileRoutes} from '../../core/routes';
import {AddStaff} from '../components/AddStaff';

/** New staff for the current section. */
export const AddUsersComponent = () => {
  const navigate = useNavigate();
  return (
    <AddStaff
      fromProfile
      handleNext={useCloseForm()}
      gotoContactList={(contacts, handleSelectContacts) =>
        navigate(ProfileRoutes.CONTACT_LIST, {contacts, handleSelectContacts})
      }
    />
  );
};
