import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getNow, timeDisplay} from '@/core/dates';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltShiftSlotsByShiftId} from '@/store/schedule/shifts/shiftSlotSelectors';

export const isUserScheduledInShiftSlot = (slots: readonly Pick<ShiftSlot, 'userId'>[] = [], userId?: string) =>
  slots.some(slot => slot.userId === userId);

const getStatus = (start: Moment, end: Moment) => {
  const now = getNow();
  if (end.valueOf() < now) return 'OVER';
  return start.valueOf() < now ? 'NOW' : 'UPCOMING';
};

interface MiniShiftCardProps {
  shift: Pick<Shift, 'id' | 'name' | 'timeStart' | 'timeEnd'>;
  selected: boolean;
  /** The day on which the shift begins, if it has to be named. */
  day?: string;
  /** The card is marked if this person already works in the shift. */
  userId?: string;
  onPress: () => void;
}

/** A card to choose a shift. */
export const MiniShiftCard = ({shift, selected, day, userId, onPress}: MiniShiftCardProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const slots = useTypedCachedSelector(sltShiftSlotsByShiftId, {shiftId: shift.id});
  const [start, end] = [momenttz(shift.timeStart), momenttz(shift.timeEnd)];
  return (
    <Touchable aria-selected={selected} onPress={onPress} style={[miniCard.card, selected && miniCard.selected]}>
      {isUserScheduledInShiftSlot(slots, userId) && <View style={styles.corner} />}
      <Text style={[styles.status, selected && styles.selectedStatus]}>{t(getStatus(start, end))}</Text>
      {day && <Text style={styles.day}>{day}</Text>}
      <Text style={miniCard.time}>{`${timeDisplay(start)} -`}</Text>
      <Text style={miniCard.time}>{timeDisplay(end)}</Text>
      {shift.name ? (
        <Text numberOfLines={1} style={styles.name}>
          {shift.name}
        </Text>
      ) : null}
      <View style={styles.count}>
        <Icon name="users" size={14} color={theme.color.gray1} />
        <Text style={styles.name}>{slots.filter(slot => slot.userId).length}</Text>
      </View>
    </Touchable>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;

/** The look that all cards of the choice share. */
export const miniCard = StyleSheet.create({
  card: {
    width: 110,
    minHeight: 120,
    padding: spacing.tiny,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 8,
    borderColor: color.gray4,
    backgroundColor: color.white,
  },
  selected: {borderColor: color.turquoise, boxShadow: `0 1px 5px ${color.turquoise2}`},
  time: {fontFamily: fontFamily.semiBold},
});

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderTopWidth: 18,
    borderRightWidth: 18,
    borderTopColor: color.turquoise,
    borderRightColor: 'transparent',
  },
  status: {marginBottom: spacing.micro, fontSize: fontSizes.nano, fontFamily: fontFamily.bold, color: color.gray2},
  day: {fontSize: fontSizes.milli},
  selectedStatus: {color: color.turquoise},
  name: {fontSize: fontSizes.milli, color: color.gray1},
  count: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro, marginTop: spacing.micro},
});
