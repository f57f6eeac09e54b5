import {useCloseForm, useNavigate} from '@/common/hooks/navigation';
import {AddStaff} from '@/common/staff/AddStaff';
import {ProfileRoutes} from '@/store/navigation/routes';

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
