import {useTranslation} from 'react-i18next';
import type {User} from '@/model/user';
import {GenericModal} from '../modals/GenericModal';
import {UserList} from './UserList';

interface UserListModalProps {
  closeModal: () => void;
  userList: readonly User[];
  /** The selected people. The screen that opens the modal keeps them, and passes changes back with `updateProps`. */
  selectedIds: readonly string[];
  onUsersChange: (ids: readonly string[]) => void;
  onButtonPress?: (ids: readonly string[]) => void;
  buttonDisabled?: boolean;
  includeSearch?: boolean;
}

/** Lets the user select people. It is opened through `withModal`. */
export const UserListModal = ({
  closeModal,
  userList,
  selectedIds,
  onUsersChange,
  onButtonPress,
  buttonDisabled,
  includeSearch,
}: UserListModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      scrolls={false}
      closeModal={closeModal}
      title={t('Choose Users')}
      buttonText={t('OK')}
      buttonDisabled={buttonDisabled}
      buttonPress={() => onButtonPress?.(selectedIds)}
    >
      <UserList
        selectAll
        users={userList}
        selectedIds={selectedIds}
        handleSelectUsers={onUsersChange}
        includeSearch={includeSearch}
      />
    </GenericModal>
  );
};
