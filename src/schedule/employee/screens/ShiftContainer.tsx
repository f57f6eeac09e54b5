/*
 * Lists the user's assigned shifts by week, day and section, and lets the user tick the unread
 * ones and acknowledge them together. The grouping comes ready from sltOwnShiftBatches: weeks name
 * their days, and sectionsPerDay holds the shifts of each day by section id. The hook
 * useAcknowledgement reads the same batches, keeps the ticks in local state and sends them. Rows
 * and section cards get their ticks from the hook's checked list, as does the button at the
 * bottom.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {useDispatch} from 'react-redux';
import {TickBar} from '@/common/header/TickBar';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getCurrWeekStart, getDateKey, getNextWeekStart} from '@/core/dates';
import {sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltOwnShiftBatches} from '@/store/schedule/employee/shiftBatches';
import {fetchAllShiftsForSelf} from '@/store/schedule/shifts/shiftOperations';
import {getShiftsError, getShiftsLoading, sltOwnShiftIds} from '@/store/schedule/shifts/shiftSelectors';
import {readShiftSlots} from '@/store/schedule/shifts/shiftSlotOperations';
import type {Dispatch} from '@/store/storeAccess';
import {AddButtonsBar} from '../components/AddButtonsBar';
import {DayRow} from '../components/DayRow';
import {FoldingWeekList} from '../components/FoldingWeekList';
import {SectionCard} from '../components/SectionCard';
import {isUnread, ShiftSlotItem} from '../components/ShiftSlotItem';

/** The shifts that the user has been assigned. The user ticks those that they have seen. */
export const ShiftContainer = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const userId = useTypedSelector(sltCurrUserId) ?? '';
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isLoading = useTypedSelector(getShiftsLoading);
  // An error counts only while the store has no own shift ids at all. After a failed refresh the
  // shifts loaded before stay on show, and an empty array of ids is truthy, so a loaded list
  // without shifts isn't reported as failed either.
  const hasFailed = useTypedSelector(state => !sltOwnShiftIds(state) && Boolean(getShiftsError(state)));
  const {weeks, sectionsPerDay} = useTypedSelector(sltOwnShiftBatches);

  const refresh = () => void dispatch(fetchAllShiftsForSelf(userId));
  const {checked, toggle, isSending, ackShifts} = useAcknowledgement(refresh);

  return (
    <View style={{flex: 1}}>
      <AddButtonsBar />
      <FoldingWeekList
        weeks={weeks.map(({weekStart, days}) => ({weekStart, items: days}))}
        openAtFirst={[getCurrWeekStart(momenttz), getNextWeekStart(momenttz)].map(getDateKey)}
        keyOf={day => day}
        renderItem={day => (
          <DayRow date={day}>
            {Object.entries(sectionsPerDay[day] ?? {}).map(([sectionId, shifts]) => {
              // The section is complete when each unread shift in it is ticked: with two unread,
              // one tick isn't enough. The check on the length is needed because every() is true
              // for an empty array, which would mark a section complete when all of it has been
              // read already.
              const open = shifts.filter(({ShiftSlot}) => isUnread(ShiftSlot));
              return (
                <SectionCard
                  key={sectionId}
                  sectionId={sectionId}
                  isComplete={open.length > 0 && open.every(({ShiftSlot}) => checked.includes(ShiftSlot.id))}
                >
                  {shifts.map(({id, name, breakTime, ShiftSlot}) => (
                    <ShiftSlotItem
                      key={id}
                      shiftSlot={ShiftSlot}
                      shiftBreakTime={breakTime}
                      shiftName={name}
                      isChecked={checked.includes(ShiftSlot.id)}
                      toggleCheckedShiftSlot={toggle}
                    />
                  ))}
                </SectionCard>
              );
            })}
          </DayRow>
        )}
        isLoading={isLoading}
        hasFailed={hasFailed}
        onRefresh={refresh}
        emptyTitle={t('No published shifts')}
        emptyText={t('Please wait for your manager to publish the new week of shifts')}
      />
      <TickBar label={t('Acknowledge Shifts')} disabled={!checked.length || isSending} onPress={ackShifts} />
    </View>
  );
};

/** Holds the ticks of the shifts that the user has seen, and sends them. */
const useAcknowledgement = (refresh: () => void) => {
  const dispatch = useDispatch<Dispatch>();
  const isLoading = useTypedSelector(getShiftsLoading);
  const {sectionsPerDay} = useTypedSelector(sltOwnShiftBatches);
  // Holds the raw ticks, which may still name shifts that have been read or taken away meanwhile.
  // Whatever is shown or sent must use checked below.
  const [ticked, setTicked] = useState<readonly string[]>([]);
  const toggle = (id: string) =>
    setTicked(ticked.includes(id) ? ticked.filter(other => other !== id) : [...ticked, id]);
  // Collects the slot ids of the unread shifts over all days and sections. It is derived anew on
  // each render, so the ticks follow the store without an effect that keeps them in step.
  const unread = new Set(
    Object.values(sectionsPerDay)
      .flatMap(sections => Object.values(sections).flat())
      .flatMap(({ShiftSlot}) => (isUnread(ShiftSlot) ? [ShiftSlot.id] : [])),
  );
  // a tick disappears once the service has saved it, or when the shift is gone
  const checked = ticked.filter(id => unread.has(id));
  const [isSending, setIsSending] = useState(false);
  // Works with the ticks as they were when the button was pressed. If slot a is sent and the user
  // ticks b in the meantime, the update takes a out of [a, b] and b stays ticked for the next
  // time.
  const acknowledge = async () => {
    // Disables the button until the answer is there, so a second press can't send the same ids
    // again.
    setIsSending(true);
    // A falsy result leaves the ticks alone, so another press sends the same shifts again.
    if (await dispatch(readShiftSlots(checked))) {
      // a shift that the manager changes later must come back without its tick
      setTicked(held => held.filter(id => !checked.includes(id)));
      // a list that was requested before still calls them unread
      if (isLoading) refresh();
    }
    setIsSending(false);
  };
  return {checked, toggle, isSending, ackShifts: () => void acknowledge()};
};
