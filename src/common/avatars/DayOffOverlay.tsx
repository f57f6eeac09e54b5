import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {getTzDate, type DateKey} from '@/core/dates';
import {getUserDayDayOffs, sltDayOffTypeShortFormFromId} from '@/store/leave/dayOffSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {STATUS_BADGE_HEIGHT} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';
import {Status, type StatusProps} from './statusBadges';

interface DayOffOverlayProps extends StatusProps {
  /** The avatar. */
  children: ReactNode;
  size: number;
  userId: string;
  /** The day whose leave is shown. By default it is the day of `shiftStart`. Without either, no leave is shown. */
  dateKey?: DateKey;
  shiftStart?: string;
  /** The code to show in place of those in the store. */
  overrideShortForm?: string;
  showMultipleDayOffs?: boolean;
}

/** An avatar with the short code of the person's leave and a small badge drawn over it. */
export const DayOffOverlay = ({
  children,
  size,
  userId,
  dateKey,
  shiftStart,
  overrideShortForm,
  showMultipleDayOffs = false,
  badgeStatus,
  shiftSlot,
}: DayOffOverlayProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const day = dateKey || (shiftStart && getTzDate(shiftStart, momenttz));
  const findCode = (state: RootState) => {
    if (!day) return '';
    const codes = getUserDayDayOffs(state, {userId, dateKey: day}).map(({typeId}) =>
      sltDayOffTypeShortFormFromId(state, {typeId}),
    );
    return (showMultipleDayOffs ? codes.join(' /\n') : codes[0]) ?? '';
  };
  const stored = useTypedSelector(findCode);
  const code = overrideShortForm || stored;
  const disc = {width: size, height: size, borderRadius: size / 2};
  return (
    <View style={[styles.centred, disc]}>
      {children}
      {code ? (
        <View style={[styles.centred, styles.over, styles.veil, disc, badgeStatus && styles.belowBadge]}>
          <Text style={[styles.code, {fontSize: size / (code.includes('\n') ? 3.2 : 2.5)}]}>{code}</Text>
        </View>
      ) : null}
      {badgeStatus && (
        <View style={styles.over}>
          <Status badgeStatus={badgeStatus} shiftSlot={shiftSlot} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  over: {position: 'absolute', top: 0},
  // dense enough that the initials below don't mix with the code
  veil: {backgroundColor: 'rgba(255,255,255,0.85)'},
  belowBadge: {paddingTop: STATUS_BADGE_HEIGHT},
  code: {
    textAlign: 'center',
    fontFamily: theme.fontFamily.semiBold,
  },
});
