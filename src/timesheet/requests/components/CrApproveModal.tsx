import type {Moment} from 'moment';
import {useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {GenericModal} from '@/common/modals/GenericModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {dayDateDisplayNoYear, isTimeForShift, longDayLongDateDisplay, timeDisplay} from '@/core/dates';
import {showToast} from '@/core/toast';
import {by} from '@/core/values';
import type {ClockRequest} from '@/model/clockRequest';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {fetchShiftsBySection} from '@/store/schedule/shifts/shiftOperations';
import {getShiftsBySection} from '@/store/schedule/shifts/shiftSelectors';
import {sltShiftSlotsByShiftId} from '@/store/schedule/shifts/shiftSlotSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltNonSectionlessUserList} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {
  approveAndCreateClockRequest,
  approveWithAttachClockRequest,
} from '@/store/timesheet/requests/clockRequestOperations';
import {BreakMinutesField} from '../../timecard/components/BreakMinutesField';
import {ClockRequestPicker, type NewShiftTimes} from './ClockRequestPicker';
import {isUserScheduledInShiftSlot, miniCard, MiniShiftCard} from './MiniShiftCard';

/** Chosen instead of a shift's id. */
const NEW_SHIFT = 'new';

/**
 * The shifts in the same outlet that begin on the day of the clock-in, or across midnight from there if the clock-in can
 * belong to them. The earliest comes first.
 */
const useNearShifts = ({ClockInRecord, sectionId, createdAt}: ClockRequest) => {
  const dispatch = useDispatch<Dispatch>();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const clockIn = momenttz(ClockInRecord?.time ?? createdAt);
  const start = clockIn.clone().startOf('day').subtract(12, 'hours').toISOString();
  const end = clockIn.clone().endOf('day').add(12, 'hours').toISOString();
  useEffect(() => void dispatch(fetchShiftsBySection(start, end, sectionId)), [dispatch, start, end, sectionId]);
  const shifts = useTypedSelector(state => getShiftsBySection(state, {sectionId}))
    .map(shift => ({...shift, start: momenttz(shift.timeStart), end: momenttz(shift.timeEnd)}))
    .filter(shift => shift.start.isSame(clockIn, 'day') || isTimeForShift(clockIn, shift))
    .sort(by(shift => shift.start.valueOf()));
  return {clockIn, start, end, shifts};
};

/** Names the people who work in a shift. The employee who clocked in comes first. */
const ScheduledStaff = ({shiftId, requesterId}: {shiftId: string; requesterId?: string}) => {
  const {t} = useTranslation();
  const slots = useTypedSelector((state: RootState) => sltShiftSlotsByShiftId(state, {shiftId}));
  const users = useTypedSelector(sltNonSectionlessUserList);
  const ids = slots.flatMap(({userId}) => userId ?? []).sort(by(id => Number(id !== requesterId)));
  return (
    <Text style={styles.staff}>
      {`${t('Scheduled Staff:')} `}
      {ids.map((id, index) => (
        <Text key={`${id} ${index}`} style={id === requesterId && styles.requester}>
          {getFullName(users[id]) + (index === ids.length - 1 ? '.' : ', ')}
        </Text>
      ))}
    </Text>
  );
};

interface CrApproveModalProps {
  clockRequest: ClockRequest;
  closeModal: () => void;
}

/** Asks the manager to which shift an unscheduled clock-in belongs: a stored one, or a new one. */
export const CrApproveModal = ({clockRequest, closeModal}: CrApproveModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {id, ClockInRecord} = clockRequest;
  const requesterId = ClockInRecord?.createdBy ?? '';
  const {shifts, clockIn, start, end} = useNearShifts(clockRequest);
  const [chosen, setChosen] = useState<string>();
  const [times, setTimes] = useState<NewShiftTimes>({});
  const [breakTime, setBreakTime] = useState('0');

  const [ownShift] = shifts
    .filter(({ShiftSlots}) => isUserScheduledInShiftSlot(ShiftSlots, requesterId))
    .sort(by(shift => Math.abs(shift.start.diff(clockIn))));
  const selected = chosen ?? ownShift?.id;
  const isNew = selected === NEW_SHIFT;

  /** Named only where it is not the day of the clock-in, which stands above. */
  const dayOf = (time: Moment) => (time.isSame(clockIn, 'day') ? undefined : dayDateDisplayNoYear(time));
  const add = () => {
    const {start: timeStart, end: timeEnd} = times;
    if (!selected || (isNew && !(timeStart && timeEnd))) return showToast(t('Please select a shift'));
    if (isNew && !timeEnd?.isAfter(timeStart)) return showToast(t('End time must be after start time'));
    const approve = (roleId: string) =>
      isNew && timeStart && timeEnd
        ? approveAndCreateClockRequest({id, roleId, start, end, timeStart, timeEnd, breakTime})
        : approveWithAttachClockRequest({id, roleId, start, end, shiftId: selected});
    closeModal();
    const question = {clockRequestId: id, userId: requesterId, createClockRequestFn: approve};
    void dispatch(showModal(ModalTypes.CR_ROLECHOICE_MODAL, question));
  };

  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Add to shift')}>
      <Text style={modalStyles.text}>{longDayLongDateDisplay(clockIn)}</Text>
      <ScrollView horizontal contentContainerStyle={styles.cards}>
        {shifts.map(shift => (
          <MiniShiftCard
            key={shift.id}
            shift={shift}
            day={dayOf(shift.start)}
            userId={requesterId}
            selected={shift.id === selected}
            onPress={() => setChosen(shift.id)}
          />
        ))}
        <Touchable
          accessibilityLabel={t('Create Shift')}
          aria-selected={isNew}
          onPress={() => setChosen(NEW_SHIFT)}
          style={[miniCard.card, isNew && miniCard.selected]}
        >
          {!isNew && <Icon name="plus-circle" color={theme.color.turquoise} />}
          {isNew && !times.start && !times.end && <Text style={styles.hint}>{t('Input Time')}</Text>}
          {isNew && times.start && dayOf(times.start) && <Text style={styles.day}>{dayOf(times.start)}</Text>}
          {isNew && times.start && <Text style={miniCard.time}>{`${timeDisplay(times.start)} -`}</Text>}
          {isNew && times.end && <Text style={miniCard.time}>{timeDisplay(times.end)}</Text>}
        </Touchable>
      </ScrollView>
      {selected && !isNew && <ScheduledStaff shiftId={selected} requesterId={requesterId} />}
      {isNew && (
        <View style={styles.newShift}>
          <ClockRequestPicker {...times} clockIn={clockIn} onChange={setTimes} />
          <BreakMinutesField value={breakTime} onChange={setBreakTime} />
        </View>
      )}
      {/* a press closes the modal only if a shift is chosen or described completely */}
      <RoundedButton text={t('Add')} disabled={!selected} onPress={add} style={styles.add} />
    </GenericModal>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  cards: {gap: spacing.tiny, paddingBottom: spacing.mini},
  day: {fontSize: fontSizes.milli},
  hint: {textAlign: 'center', color: color.gray1},
  staff: {fontSize: fontSizes.milli, color: color.gray1},
  requester: {fontFamily: fontFamily.semiBold, color: color.turquoise},
  newShift: {gap: spacing.small},
  add: {marginTop: spacing.regular},
});
