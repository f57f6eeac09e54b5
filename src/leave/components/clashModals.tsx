import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {ClashAssignChoiceModal, type Clash} from '@/common/modals/ClashAssignChoiceModal';
import type {DayOffApproval} from '@/store/leave/applicationsApi';
import {approveDayOffApplication} from '@/store/leave/approvalOperations';
import {createDayoffs, type NewDayOff} from '@/store/leave/dayOffOperations';
import type {Dispatch} from '@/store/storeAccess';

/** The manager's decision about the shifts that the person has during the leave. */
interface ClashDecision {
  ignoreClashingShiftSlots: true;
  unassignClashingShiftSlots: boolean;
}
const ClashLeaveModal = ({decide, ...clash}: Clash & {decide: (decision: ClashDecision) => void}) => {
  const {t} = useTranslation();
  const choose = (unassignClashingShiftSlots: boolean) => () =>
    decide({ignoreClashingShiftSlots: true, unassignClashingShiftSlots});
  return (
    <ClashAssignChoiceModal
      {...clash}
      bottomText={t('How would you like to proceed with the leave?')}
      choices={[
        {text: t('Replace Shift With Leave'), onPress: choose(true)},
        {text: t('Add Leave Anyway'), onPress: choose(false), status: ButtonStatus.SECONDARY},
      ]}
    />
  );
};

interface ClashApproveLeaveProps extends Clash {
  /** The id of the leave application. */
  id: string;
  /** The approval that the service refused because of the shifts. */
  approveDayOffAppPayload: DayOffApproval;
  onDone?: () => void;
}
export const ClashApproveLeaveModal = ({id, approveDayOffAppPayload, onDone, ...clash}: ClashApproveLeaveProps) => {
  const dispatch = useDispatch<Dispatch>();
  return (
    <ClashLeaveModal
      {...clash}
      decide={decision =>
        void dispatch(
          approveDayOffApplication(id, clash.userId, {...approveDayOffAppPayload, ...decision}, false, onDone),
        )
      }
    />
  );
};

interface ClashAssignLeaveProps extends Omit<Clash, 'userId'> {
  /** The leave that the service refused because of the shifts. */
  dayOffPayload: NewDayOff;
  goBackPreviousPage: () => void;
}
export const ClashAssignLeaveModal = ({dayOffPayload, goBackPreviousPage, ...clash}: ClashAssignLeaveProps) => {
  const dispatch = useDispatch<Dispatch>();
  return (
    <ClashLeaveModal
      {...clash}
      userId={dayOffPayload.userId}
      decide={decision => void dispatch(createDayoffs({...dayOffPayload, ...decision}, goBackPreviousPage))}
    />
  );
};
