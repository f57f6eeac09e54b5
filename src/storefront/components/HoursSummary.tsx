import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {IconButton} from '@/common/buttons/IconButton';
import {BaseCard} from '@/common/info/BaseCard';
import {Pill} from '@/common/info/Pill';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {numHoursToShortDurationFormat} from '@/core/dates';
import {Late, OnTime} from './clockPictures';

const PICTURE = 60;

/** Tells at a glance whether everybody came as planned. */
const ClockSummaryImage = ({notOk}: {notOk: boolean}) => (notOk ? <Late size={PICTURE} /> : <OnTime size={PICTURE} />);

interface HoursSummaryProps {
  hours: {actualHours: number; scheduledHours: number};
  tags: {lateTags: number; absentTags: number};
  /** Opens the timesheet. Left out for users who may not see it. */
  navigate?: () => void;
}

export const HoursSummary = ({hours, tags, navigate}: HoursSummaryProps) => {
  const {t} = useTranslation();
  const {actualHours, scheduledHours} = hours;
  const {lateTags, absentTags} = tags;
  const isScheduled = scheduledHours > 0;
  return (
    <BaseCard style={styles.card}>
      <View style={styles.row}>
        <ClockSummaryImage notOk={lateTags > 0 || absentTags > 0} />
        <View style={styles.hours}>
          <Text style={styles.label}>{isScheduled ? t('Total hrs / Total scheduled') : t('Total hrs')}</Text>
          <Text style={styles.actual}>
            {numHoursToShortDurationFormat(actualHours)}
            {isScheduled && (
              <Text style={styles.scheduled}>{` / ${numHoursToShortDurationFormat(scheduledHours)}`}</Text>
            )}
          </Text>
        </View>
        {navigate ? (
          <IconButton
            name="chevron-right"
            iconStyle={{color: color.navy}}
            accessibilityLabel={t('Timesheet')}
            onPress={navigate}
          />
        ) : (
          <View style={styles.noLink} />
        )}
      </View>
      {(lateTags > 0 || absentTags > 0) && (
        <View style={styles.pills}>
          {lateTags > 0 && <Pill isFilled text={t('{{numLate}} Late', {numLate: lateTags})} />}
          {absentTags > 0 && <Pill isFilled text={t('{{numAbs}} Abs', {numAbs: absentTags})} />}
        </View>
      )}
    </BaseCard>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  card: {gap: spacing.tiny, padding: spacing.mini, paddingBottom: spacing.mini},
  row: {flexDirection: 'row', alignItems: 'center'},
  hours: {flex: 1, alignItems: 'center'},
  label: {fontSize: fontSizes.milli, color: color.gray1},
  actual: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.giga},
  scheduled: {fontSize: fontSizes.kilo, color: color.gray1},
  noLink: {width: 44},
  pills: {flexDirection: 'row', justifyContent: 'center', gap: 5},
});
