import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useDayOffBalanceSummary} from '@/common/leave/useDayOffBalanceSummary';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import {balanceOf, daysLeftOf} from '@/store/leave/balances';
import {sltDayOffTypes} from '@/store/leave/leaveTypeSelectors';
import {getDayOffBalanceMessage} from '@/store/leave/periods';
import {sltIsLeavePeriodSummaryReadEnabled} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz, sltToday} from '@/store/profile/orgTime';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';

interface DayOffCircleProps {
  isSmall?: boolean;
  /** Null when it is not known. */
  count: number | null;
  /** The short form of the leave type. */
  type: string;
  /** Shown when the circle is tapped. */
  dayOffBalanceMessage?: string;
}

export const DayOffCircle = ({isSmall, count, type, dayOffBalanceMessage}: DayOffCircleProps) => (
  <Touchable
    disabled={!dayOffBalanceMessage}
    onPress={() => dayOffBalanceMessage && showToast(dayOffBalanceMessage)}
    style={[styles.circle, isSmall && styles.small]}
  >
    <Typography.LabelM color={theme.color.navy} style={isSmall ? styles.smallCount : styles.count}>
      {count ?? '-'}
    </Typography.LabelM>
    <Typography.Label numberOfLines={1} style={isSmall && styles.smallType}>
      {type}
    </Typography.Label>
  </Touchable>
);

/** The days that are left today of each leave type. */
export const DaysLeft = ({userId}: {userId: string}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const types = useTypedSelector(sltDayOffTypes);
  const employment = useTypedSelector(sltOwnOrgUserDetail);
  const isByPeriod = useTypedSelector(sltIsLeavePeriodSummaryReadEnabled);
  const {dayOffBalances, hasFailed, retry} = useDayOffBalanceSummary(userId, useTypedSelector(sltToday));
  if (hasFailed) return <NotLoadedLine text={t('Your leave balances could not be loaded.')} retry={retry} />;

  const shown = Object.keys(dayOffBalances ?? {}).flatMap(id =>
    types[id] && !types[id].archivedAt ? [types[id]] : [],
  );
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      <Typography.LabelM style={styles.caption}>{t('Days Left')}</Typography.LabelM>
      {shown.map(type => {
        const entry = dayOffBalances?.[type.id];
        const message = employment && getDayOffBalanceMessage(employment, type, balanceOf(entry), isByPeriod, momenttz);
        return (
          <View key={type.id}>
            <DayOffCircle count={daysLeftOf(entry)} type={type.shortForm} dayOffBalanceMessage={message || undefined} />
          </View>
        );
      })}
    </ScrollView>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  strip: {alignItems: 'center', gap: spacing.tiny, minHeight: 94, padding: spacing.mini},
  caption: {maxWidth: 80},
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 70,
    height: 70,
    borderWidth: 2,
    borderRadius: 35,
    borderColor: color.gray3,
  },
  small: {width: 40, height: 40, borderWidth: 1, borderRadius: 20},
  count: {fontSize: fontSizes.mega},
  smallCount: {fontSize: fontSizes.nano, lineHeight: 14},
  smallType: {fontSize: 9, lineHeight: 11},
});
