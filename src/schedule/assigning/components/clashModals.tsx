import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Action} from 'redux';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {AvatarChoiceModal} from '@/common/modals/AvatarChoiceModal';
import {ClashAssignChoiceModal, type Clash} from '@/common/modals/ClashAssignChoiceModal';
import {noop} from '@/core/values';
import {addAndAssignShiftSlot, assignShiftSlot} from '@/store/schedule/shifts/shiftSlotOperations';
import type {Dispatch} from '@/store/storeAccess';

interface ClashAssignSlotProps extends Clash {
  /** The slot's id. A direct assignment has no slot yet. */
  id?: string;
  /** Repeats a direct assignment in spite of the clash. */
  directAssignClash?: () => Action;
}

export const ClashAssignSlotModal = ({id = '', directAssignClash, ...clash}: ClashAssignSlotProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const assign = () => {
    if (directAssignClash) dispatch(directAssignClash());
    else void dispatch(assignShiftSlot(id, clash.userId, true));
  };
  return (
    <ClashAssignChoiceModal
      {...clash}
      bottomText={t('Are you sure?')}
      choices={[
        {text: t('Assign Shift Anyway'), onPress: assign, isWarning: true},
        {text: t('Back'), onPress: noop, status: ButtonStatus.GRAY},
      ]}
    />
  );
};

interface ClashCreateProps {
  closeModal: () => void;
  /** The service's own explanation. */
  title: string;
  shiftId: string;
  roleId: string;
  userId: string;
}

/** Asks whether to add a slot for a person who has other shifts at that time. */
export const ClashCreateModal = ({title, shiftId, roleId, userId, closeModal}: ClashCreateProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  return (
    <AvatarChoiceModal
      closeModal={closeModal}
      userId={userId}
      text={`${title}\n\n${t('Return to schedule?')}`}
      choices={[
        {key: 'return', text: t('Return'), onPress: noop},
        {
          key: 'assign',
          text: t('Assign Anyway'),
          onPress: () => void dispatch(addAndAssignShiftSlot(shiftId, roleId, userId, true)),
        },
      ]}
    />
  );
};
