import {useCallback, useState} from 'react';
import {useDispatch} from 'react-redux';
import type {DateKey} from '@/core/dates';
import {DayType, type DayOff} from '@/model/leave';
import {EntitlementPeriod, NONE_LEAVE_TYPE} from '@/model/leaveType';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {createDayoffs, deleteDayOff, fetchDayOffsForUser, updateDayOff} from '@/store/leave/dayOffOperations';
import {getUserDayDayOffs} from '@/store/leave/dayOffSelectors';
import {getDefaultLeaveHours} from '@/store/leave/dayTypes';
import {findProbation, getIsAccrualAndNextPeriod} from '@/store/leave/periods';
import type {Dispatch} from '@/store/storeAccess';
import {useLoadWhenShown} from '../hooks/useLoadWhenShown';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {isHoursValid} from './HourField';
import {useLeaveTypes} from './useLeaveTypes';

const {FULLDAY, HALFDAY, HALFDAYPM, REMOVE} = DayType;

export interface DayOffOfPerson {
  /** Empty while the person is still to be chosen. */
  userId: string;
  dateKey: DateKey;
  /** The leave that is changed; missing for new leave. */
  dayOff?: DayOff;
  /** Runs once the service has saved the leave. */
  onDone: () => void;
}
interface Choices {
  typeId?: string;
  dayOffAdjustmentBalanceId?: string | null;
  dayType?: DayType;
  hours?: string;
}

/** Returns the parts of the day that the person's other leave already takes. */
const useTaken = (userId: string, dateKey: DateKey, dayOffId?: string) => {
  const others = useTypedSelector(state => getUserDayDayOffs(state, {userId, dateKey})).filter(
    ({id, dayType}) => id !== dayOffId && dayType !== REMOVE,
  );
  const isTaken = (half: DayType) => others.some(({dayType}) => dayType === half || dayType === FULLDAY);
  const halves = [HALFDAY, HALFDAYPM].filter(isTaken);
  return others.length ? [FULLDAY, ...halves] : [];
};

/** The state of the form in which a manager assigns leave to a person for one day, or changes it. */
export const useDayOffForm = ({userId, dateKey, dayOff, onDone}: DayOffOfPerson) => {
  const dispatch = useDispatch<Dispatch>();
  // all fields are sent together, and another manager may have changed some since the leave was loaded
  const load = useCallback(() => {
    if (userId) void dispatch(fetchDayOffsForUser(dateKey, dateKey, userId));
  }, [dispatch, userId, dateKey]);
  useLoadWhenShown(load);
  const taken = useTaken(userId, dateKey, dayOff?.id);

  const [typedReason, setReason] = useState<string>();
  const reason = typedReason ?? dayOff?.reason ?? '';
  // what was chosen for one person does not hold for the next
  const [chosen, setChosen] = useState<{userId: string; choices: Choices}>({userId, choices: {}});
  const choices = chosen.userId === userId ? chosen.choices : {};
  const choose = (more: Choices) => setChosen({userId, choices: {...choices, ...more}});

  const stored = {
    typeId: dayOff?.typeId ?? NONE_LEAVE_TYPE,
    dayOffAdjustmentBalanceId: dayOff?.dayOffAdjustmentBalanceId ?? null,
    dayType: dayOff?.dayType ?? [FULLDAY, HALFDAY, HALFDAYPM].find(part => !taken.includes(part)) ?? FULLDAY,
    hours: String(dayOff?.hours ?? 0),
  };
  const {typeId, dayType, dayOffAdjustmentBalanceId} = {...stored, ...choices};
  const types = useLeaveTypes({userId, typeId, startDate: dateKey, endDate: dateKey, isAssigning: true});
  const {employment, type, start, end, momenttz} = types;
  const isOtherLeave = Boolean(choices.typeId ?? choices.dayType);
  const hours =
    choices.hours ?? (isOtherLeave ? String(getDefaultLeaveHours(employment, type, dayType)) : stored.hours);

  const isNextPeriod = Boolean(employment && type && getIsAccrualAndNextPeriod(employment, type, start, end, momenttz));
  const isUnchanged =
    reason === (dayOff?.reason ?? '') &&
    typeId === stored.typeId &&
    dayType === stored.dayType &&
    hours === stored.hours &&
    dayOffAdjustmentBalanceId === stored.dayOffAdjustmentBalanceId;
  const isComplete =
    isHoursValid(hours) &&
    // the default hours of other leave are unknown until the types are known
    (!isOtherLeave || Boolean(types.typeItems)) &&
    (type?.entitlementPeriod !== EntitlementPeriod.ADJUSTMENTS_ONLY || Boolean(dayOffAdjustmentBalanceId)) &&
    (dayOff ? !isUnchanged : typeId !== NONE_LEAVE_TYPE);

  // while the form closes, the day is already taken by the leave that was just saved
  const [isSaved, setIsSaved] = useState(false);
  const finish = () => {
    setIsSaved(true);
    onDone();
  };
  const save = () => {
    const fields = {typeId, dayType, reason, hours: Number(hours), date: dateKey, dayOffAdjustmentBalanceId};
    void dispatch(dayOff ? updateDayOff(dayOff.id, fields, onDone) : createDayoffs({...fields, userId}, finish));
  };
  const submit = async () => {
    if (dayOff && typeId === NONE_LEAVE_TYPE) {
      if (await dispatch(deleteDayOff(dayOff))) onDone();
      return;
    }
    const probation = employment && type && findProbation(employment, type, start, momenttz);
    if (!probation) return save();
    const {probationPeriodEndDate} = probation;
    const props = {typeId, probationPeriodEndDate, assignLeave: save};
    dispatch(showModalAction(ModalTypes.DAY_OFF_PROBATION_PERIOD_ASSIGN_MODAL, props));
  };

  return {
    values: {typeId, dayOffAdjustmentBalanceId, dayType, hours, reason},
    setReason,
    choose,
    /** Sets the hours back to the default of the chosen type and part of the day. */
    chooseLeave: (more: Choices) => choose({...more, hours: undefined}),
    types,
    taken,
    /** The person's other leave takes the whole day. */
    isFullyOff: !dayOff && !isSaved && taken.length === 3,
    isNextPeriod,
    canSave: isComplete && !isNextPeriod,
    submit: () => void submit(),
  };
};
