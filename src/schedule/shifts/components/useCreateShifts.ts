import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {createShiftIncludingWeek, type ShiftCreation} from '@/store/schedule/actions';
import {createShifts} from '@/store/schedule/shifts/createShifts';
import type {Dispatch} from '@/store/storeAccess';
import {toShift, type ShiftFormState} from './shiftForm';

type Purpose = Pick<ShiftCreation, 'userId' | 'isSupportStaff' | 'navigateOnShiftCreation'>;

/** Sends the shifts of a form: one for each day, or one at the form's own times. */
export const useCreateShifts = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const [isSending, setIsSending] = useState(false);

  /** Tells of each shift whether it was created; nothing when there is a `fault`, which the user is told. */
  const create = async (
    fault: string | undefined,
    form: ShiftFormState,
    {isSupportStaff, ...purpose}: Purpose,
    days: readonly (Moment | undefined)[] = [undefined],
  ) => {
    if (fault) {
      dispatch(showModalAction(ModalTypes.ERROR_WARNING_MODAL, {title: t('Validation Error'), descriptionText: fault}));
      return undefined;
    }
    setIsSending(true);
    const creations = days.map((day, index) => ({
      ...toShift(form, day),
      ...purpose,
      // the choice of staff opens for the last one: it must not turn to another day under the manager's hand
      isSupportStaff: isSupportStaff && index === days.length - 1,
    }));
    const answers = await dispatch(
      createShifts(creations.map(creation => asker => createShiftIncludingWeek(creation, asker))),
    );
    setIsSending(false);
    return answers;
  };
  return {create, isSending};
};
