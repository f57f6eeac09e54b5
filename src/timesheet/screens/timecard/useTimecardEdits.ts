import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useOnConditionListener} from '../../../common/hooks/changes';
import {useGoBack} from '../../../common/hooks/navigation';
import {showModalAction} from '../../../core/modal';
import {ModalTypes} from '../../../core/modalTypes';
import {useTypedCachedSelector, useTypedSelector} from '../../../core/storeAccess';
import {sltEnableBreakRounding} from '../../../profile/state/organisationDetailSelectors';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {sltSpecialTagIdsInShiftRecord} from '../../../store/selectors/specialTags';
import {overrideShiftTimecard} from '../../state/actions';
import {sltOverrideShiftTimecardStatus} from '../../state/orgTimesheet';
import {
  getChanges,
  getInitialBreakDurationValue,
  placeEnd,
  placeStart,
  RESET,
  validateEdits,
  type TimecardEdits,
} from './timecardEdits';
import type {Timecard} from './useTimecard';

/** The edits of an open timecard. It closes once the service has them. */
export const useTimecardEdits = ({slot, record, shiftRecordId, times, ...timecard}: Timecard) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const enableBreakRounding = useTypedSelector(sltEnableBreakRounding);
  const storedTagIds = useTypedCachedSelector(sltSpecialTagIdsInShiftRecord, {id: shiftRecordId});
  const [edits, setEdits] = useState<TimecardEdits>({});
  const change = (changes: TimecardEdits) => setEdits(held => ({...held, ...changes}));

  const stored = {
    times,
    breakTime: getInitialBreakDurationValue(record, enableBreakRounding),
    tagIds: storedTagIds,
    note: slot.note,
  };
  const changes = getChanges(edits, stored);
  const {breakTime = stored.breakTime, tagIds = storedTagIds, note = slot.note ?? ''} = edits;

  const status = useTypedSelector(sltOverrideShiftTimecardStatus);
  const [isSent, setIsSent] = useState(false);
  useOnConditionListener(isSent && status === 'succeeded', Boolean, useGoBack());

  const handleUpdate = () => {
    const message = validateEdits(edits, stored);
    if (message) {
      const warning = {title: t('Validation error'), descriptionText: message};
      return dispatch(showModalAction(ModalTypes.ERROR_WARNING_MODAL, warning));
    }
    setIsSent(true);
    return dispatch(
      overrideShiftTimecard.request(
        {
          ...changes,
          shiftSlotId: slot.id ?? '',
          shiftRecordId,
          startTimeOverride: edits.start ?? undefined,
          endTimeOverride: edits.end ?? undefined,
          breakDuration: breakTime,
          specialTagIds: tagIds,
          note: changes.noteChanged ? note : undefined,
        },
        {
          initialStartTime: times.clockInOverride,
          initialEndTime: times.clockOutOverride,
          initialBreakDuration: stored.breakTime,
        },
      ),
    );
  };

  const hasTimes = Boolean(edits.start ?? edits.end ?? timecard.clockIn ?? timecard.clockOut);
  return {
    edits,
    changes,
    breakTime,
    tagIds,
    storedTagIds,
    note,
    hasTimes,
    hasChanges: Object.values(changes).some(Boolean),
    isSaving: status === 'loading',
    areFieldsDisabled: !timecard.isEditable || timecard.isPending || !hasTimes,
    change,
    updateStartTime: (picked: Parameters<typeof placeStart>[0]) =>
      change({start: placeStart(picked, edits, times, momenttz)}),
    updateEndTime: (picked: Parameters<typeof placeEnd>[0]) => change({end: placeEnd(picked, edits, times, momenttz)}),
    reset: () => change(RESET),
    handleUpdate,
  };
};
export type TimecardForm = ReturnType<typeof useTimecardEdits>;
