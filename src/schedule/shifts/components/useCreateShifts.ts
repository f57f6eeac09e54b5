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

/** Creates the shifts of a form: one for each given day, or a single one at the form's own times. */
export const useCreateShifts = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const [isSending, setIsSending] = useState(false);

  /** Returns for each shift whether it was created. When there is a `fault`, it only shows that to the user. */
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
      // each shift would open the choice of staff anew, while the manager is choosing: only the last one does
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
