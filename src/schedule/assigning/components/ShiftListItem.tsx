import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {ClashStatus} from '@/common/avatars/statusBadges';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {timeToFromDisplay} from '@/core/dates';
import type {Shift} from '@/model/shift';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

interface ShiftListItemProps {
  shift: Shift;
  isExpanded: boolean;
  /** The person already works at that time. */
  hasClash: boolean;
  selectShift: (shiftId: string) => void;
}

/** A shift in the list to choose from. */
export const ShiftListItem = memo(function ShiftListItem({
  shift,
  isExpanded,
  hasClash,
  selectShift,
}: ShiftListItemProps) {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {id, timeStart, timeEnd, name, color} = shift;
  const times = timeToFromDisplay(momenttz(timeStart), momenttz(timeEnd));
  return (
    <Touchable aria-expanded={isExpanded} onPress={() => selectShift(id)} style={styles.row}>
      <View style={[styles.dot, color ? {backgroundColor: `#${color}`} : null]} />
      <Text numberOfLines={1} style={styles.text}>
        {name ? `${times} (${name})` : times}
      </Text>
      {hasClash && <ClashStatus />}
      <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={theme.color.gray2} />
    </Touchable>
  );
});

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    gap: spacing.mini,
    paddingHorizontal: spacing.medium,
  },
  dot: {width: 14, height: 14, borderRadius: 7, backgroundColor: color.gray3},
  text: {flex: 1},
});
