/*
 * Draws one shift slot with its hours, break, role, shift name and note, beside a tick. Whether
 * the slot is ticked belongs to the parent, which gets the slot's id on each tap; whether the note
 * is unfolded is kept here. Once the slot no longer counts as unread, the box gives way to a fixed
 * mark. The same unread test is exported, so other code can apply the same rule.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {IconButton} from '@/common/buttons/IconButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ScheduledBreakDisplay} from '@/common/info/ScheduledBreakDisplay';
import {RoleName} from '@/common/labels/RoleName';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {timeToFromDiffDisplay} from '@/core/dates';
import type {ShiftSlot} from '@/model/shiftSlot';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getSlotBreakTime} from '@/store/schedule/shifts/scheduledBreaks';
import {ShiftHours} from './ShiftHours';
import {Tick} from './Tick';

interface ShiftSlotItemProps {
  /**
   * Its read field decides between box and mark. Only null counts as unread: any other value, even
   * undefined, shows the mark.
   */
  shiftSlot: ShiftSlot;
  /**
   * The break of the shift as a whole. It is combined with the slot's own breakOverride to give
   * the duration shown.
   */
  shiftBreakTime?: number | null;
  shiftName?: string | null;
  /**
   * Matters only while the slot is unread, since Tick ignores it once the mark is shown.
   */
  isChecked: boolean;
  /**
   * Receives the id of the slot, not of the shift.
   */
  toggleCheckedShiftSlot: (shiftSlotId: string) => void;
}

/** One of the employee's own shifts, with a box to tick once they have seen it. */
export const ShiftSlotItem = ({
  shiftSlot,
  shiftBreakTime,
  shiftName,
  isChecked,
  toggleCheckedShiftSlot,
}: ShiftSlotItemProps) => {
  const {t} = useTranslation();
  // One converter serves both the tick's label and the break times, so the two are in the same
  // time zone.
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // Belongs to this row alone, so opening one note leaves the others folded. Folded, the text is
  // cut to two lines; passing undefined as the line limit lifts the cut.
  const [isNoteOpen, setIsNoteOpen] = useState(false);
  // The break fields go to ScheduledBreakDisplay and not to ShiftHours, which would otherwise
  // print the break a second time.
  const {id, roleId, timeStart, timeEnd, breakOverride, breakTimeStart, breakTimeEnd, note} = shiftSlot;
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.text}>
          <ShiftHours timeStart={timeStart} timeEnd={timeEnd} />
          <View style={styles.details}>
            <ScheduledBreakDisplay
              breakDuration={getSlotBreakTime(shiftBreakTime, breakOverride)}
              breakTimeStart={breakTimeStart}
              breakTimeEnd={breakTimeEnd}
              momenttz={momenttz}
              defaultColor={theme.color.gray1}
            />
            <RoleName roleId={roleId} style={styles.role} />
          </View>
          {shiftName ? (
            <Text>
              <Text style={styles.label}>{t('Shift:')} </Text>
              {shiftName}
            </Text>
          ) : null}
        </View>
        <Tick
          label={timeToFromDiffDisplay(momenttz(timeStart), momenttz(timeEnd))}
          isDone={!isUnread(shiftSlot)}
          isChecked={isChecked}
          onPress={() => toggleCheckedShiftSlot(id)}
        />
      </View>
      {note ? (
        <View style={styles.row}>
          <Text numberOfLines={isNoteOpen ? undefined : 2} style={styles.text}>
            <Text style={styles.label}>{t('Notes:')} </Text>
            {note}
          </Text>
          <IconButton
            name={isNoteOpen ? 'chevron-up' : 'chevron-down'}
            small
            accessibilityLabel={t('Notes:')}
            aria-expanded={isNoteOpen}
            onPress={() => setIsNoteOpen(!isNoteOpen)}
          />
        </View>
      ) : null}
    </View>
  );
};

/** The employee has not acknowledged the slot yet. */
export const isUnread = ({read}: Pick<ShiftSlot, 'read'>) => read === null;

const {color, fontFamily, spacing} = theme;
/**
 * The text style is used both for the column beside the tick and for the note. Its flex of 1 takes
 * the remaining width, which keeps the tick and the fold button at the right edge and makes long
 * text wrap.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  text: {flex: 1, gap: spacing.micro},
  details: {flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.mini},
  role: {flexShrink: 1, color: color.gray1},
  label: {fontFamily: fontFamily.semiBold},
});
