import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon, type IconName} from '@/common/Icon';
import {BaseCard} from '@/common/info/BaseCard';
import {RoleName} from '@/common/labels/RoleName';
import {LIGHT_GREY, TURQUOISE} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {by, groupBy} from '@/core/values';
import type {FilledSlot} from '@/store/storefront/daySelectors';
import {FilledSlotRow} from './FilledSlotRow';

/** Green for people who are at work, grey for those who are missing. */
export const StatusDot = {Green: 'greenDot', Grey: 'greyDot'} as const;
type StatusDot = (typeof StatusDot)[keyof typeof StatusDot];

/** Replaces a `ScheduleCard` that would list nobody. */
export const NobodyCard = ({text}: {text: string}) => (
  <BaseCard style={styles.card}>
    <Text style={styles.nobody}>{text}</Text>
  </BaseCard>
);

const Count = ({icon, label, count}: {icon: IconName; label: string; count: number | string}) => (
  <View accessible aria-label={`${label}: ${count}`} style={styles.count}>
    <Icon name={icon} size={16} color={theme.color.navy} />
    <Text>{count}</Text>
  </View>
);

/** Puts the earliest planned break first. */
const byBreak = by<FilledSlot>(({breakTimeStart}) => breakTimeStart);

interface ScheduleCardProps {
  shiftSlots: readonly FilledSlot[];
  title: string;
  statusDot?: StatusDot;
  time: string;
  numOnBreak?: number;
  checkInCountStatus: string;
  /** Groups the people by their role. */
  withRoles?: boolean;
}

/** A list of people who work on this day, with how many of them have come. */
export const ScheduleCard = ({
  shiftSlots,
  title,
  statusDot,
  time,
  numOnBreak,
  checkInCountStatus,
  withRoles,
}: ScheduleCardProps) => {
  const {t} = useTranslation();
  if (!withRoles && !shiftSlots.length) return null;
  const inOrder = [...shiftSlots].sort(byBreak);
  const rowOf = (shiftSlot: FilledSlot) => <FilledSlotRow key={shiftSlot.id} shiftSlot={shiftSlot} />;
  return (
    <BaseCard style={styles.card}>
      <View style={styles.header}>
        <View style={styles.heading}>
          <View style={styles.titleLine}>
            {statusDot && (
              <View style={[styles.dot, {backgroundColor: statusDot === StatusDot.Green ? TURQUOISE : LIGHT_GREY}]} />
            )}
            {title ? (
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
            ) : null}
          </View>
          <Text style={styles.time}>{time}</Text>
        </View>
        {numOnBreak !== undefined && <Count icon="coffee" label={t('Break')} count={numOnBreak} />}
        <Count icon="users" label={t('Staff')} count={checkInCountStatus} />
      </View>
      <View style={styles.rows}>
        {withRoles
          ? Object.entries(groupBy(inOrder, ({roleId}) => roleId)).map(([roleId, slots], index) => (
              <View key={roleId} style={index > 0 && styles.nextRole}>
                <RoleName roleId={roleId} style={styles.role} />
                {slots.map(rowOf)}
              </View>
            ))
          : inOrder.map(rowOf)}
      </View>
      {!shiftSlots.length && (
        <Text style={styles.nobody}>{t('You have not allocated any employees for this shift.')}</Text>
      )}
    </BaseCard>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  card: {padding: 0, paddingBottom: 0, overflow: 'hidden'},
  header: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini, padding: spacing.mini},
  heading: {flex: 1},
  titleLine: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  dot: {width: 8, height: 8, borderRadius: 4},
  title: {flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  time: {fontSize: fontSizes.milli, color: color.gray1},
  count: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  // cuts off the line below the last row
  rows: {marginBottom: -2},
  nextRole: {marginTop: spacing.regular},
  role: {
    paddingHorizontal: spacing.mini,
    fontFamily: fontFamily.semiBold,
    fontSize: fontSizes.milli,
    color: color.gray1,
  },
  nobody: {padding: spacing.regular, textAlign: 'center', color: color.gray1},
});
