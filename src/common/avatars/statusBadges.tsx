import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {timeToFromDisplayBadge} from '@/core/dates';
import type {DayOffApplicationStatus} from '@/model/leave';
import type {SlotStatus} from '@/model/shiftSlot';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {STATUS_BADGE_HEIGHT, STATUS_BADGE_WIDTH} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';

interface StatusBadgeProps {
  text: string;
  color: string;
  /** The least width: a longer text makes the badge wider. */
  width?: number;
  fontSize?: number;
}

const StatusBadge = ({text, color, width = STATUS_BADGE_WIDTH, fontSize = 10}: StatusBadgeProps) => (
  <View style={[styles.badge, {minWidth: width, backgroundColor: color}]}>
    <Text numberOfLines={1} style={[styles.text, {fontSize}]}>
      {text}
    </Text>
  </View>
);

const ApproveStatus = () => <StatusBadge text="ACCEPTED" color={theme.color.turquoise} fontSize={8.5} />;
const PendingStatus = () => <StatusBadge text="PENDING" color={theme.color.red} />;
export const ClashStatus = () => <StatusBadge text={useTranslation().t('CLASH')} color={theme.color.red} />;
/** Takes up the room of a badge. */
const EmptyStatus = () => <View style={[styles.badge, {width: STATUS_BADGE_WIDTH}]} />;
const GrayBadgeStatus = ({status, width = 0}: {status: string; width?: number}) => (
  <StatusBadge text={status} color={theme.color.gray2} width={width} />
);

type Timed = {timeStart: string; timeEnd: string};

const TimingStatus = ({shiftSlot}: {shiftSlot: Timed}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const times = timeToFromDisplayBadge(momenttz(shiftSlot.timeStart), momenttz(shiftSlot.timeEnd));
  return <GrayBadgeStatus status={times} width={63} />;
};

export interface StatusProps {
  badgeStatus?: DayOffApplicationStatus | SlotStatus;
  /** The slot whose times the badge "TIMING" shows. */
  shiftSlot?: Timed;
}

/** The badge of a leave application or of a slot. */
export const Status = ({badgeStatus, shiftSlot}: StatusProps) => {
  switch (badgeStatus) {
    case 'APPROVED':
      return <ApproveStatus />;
    case 'PENDING':
      return <PendingStatus />;
    case 'CLASH':
      return <ClashStatus />;
    case 'SUPPORT':
    case 'MANUAL':
      return <GrayBadgeStatus status={badgeStatus} />;
    case 'TIMING':
      return shiftSlot ? <TimingStatus shiftSlot={shiftSlot} /> : <EmptyStatus />;
    default:
      return <EmptyStatus />;
  }
};

const styles = StyleSheet.create({
  badge: {
    height: STATUS_BADGE_HEIGHT,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
  },
  text: {textAlign: 'center', color: theme.color.white},
});
