import {useTranslation} from 'react-i18next';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {UserList} from '@/common/staff/UserList';
import type {DateKey} from '@/core/dates';
import {DayType} from '@/model/leave';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {sltNonInactiveUsersInSection} from '@/store/team/selectors';

interface FreeUserListModalProps {
  closeModal: () => void;
  sectionId: string;
  dateKey: DateKey;
  /** The component that opens the modal keeps the choice, and passes each change on to it. */
  selectedId: string | null;
  /** Gets the whole selection: whoever was chosen now stands last. */
  onUserChange: (ids: readonly string[]) => void;
}

/** Lets a manager choose one of a section's staff. Whoever is off for the whole day is left out. */
export const FreeUserListModal = ({
  closeModal,
  sectionId,
  dateKey,
  selectedId,
  onUserChange,
}: FreeUserListModalProps) => {
  const {t} = useTranslation();
  const users = useTypedCachedSelector(sltNonInactiveUsersInSection, {sectionId});
  const dayOffs = Object.values(useTypedSelector(getDayOffList)).filter(({date}) => date === dateKey);
  const isFree = (uid: string) => {
    const own = dayOffs.filter(({userId}) => userId === uid);
    return own.length < 2 && own.every(({dayType}) => dayType !== DayType.FULLDAY);
  };
  return (
    <GenericModal scrolls={false} closeModal={closeModal} title={t('Choose Users')} buttonText={t('OK')}>
      <UserList
        includeSearch
        users={users.filter(({uid}) => isFree(uid))}
        selectedIds={selectedId ? [selectedId] : []}
        handleSelectUsers={onUserChange}
      />
    </GenericModal>
  );
};
