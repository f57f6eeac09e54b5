import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {Pill} from '@/common/info/Pill';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

interface SummaryRowProps {
  hours: {actualHours: string; scheduledHours: string};
  tags: {lateTags: number; absentTags: number; ecoTags: number};
  discrepancies?: number;
  /** For how many of all people the row speaks, while some are missing. */
  people?: {loaded: number; all: number};
}

/** Shows the worked and the scheduled hours, and how often somebody came late, was absent or left early. */
export const SummaryRow = ({hours, tags, discrepancies = 0, people}: SummaryRowProps) => {
  const {t} = useTranslation();
  const {actualHours, scheduledHours} = hours;
  const {lateTags, absentTags, ecoTags} = tags;
  const isScheduled = scheduledHours !== '0h';
  return (
    <View style={styles.row}>
      <View>
        <Text style={styles.label}>{isScheduled ? t('Total hrs / Total schd') : t('Total hrs')}</Text>
        <Text style={styles.hours}>
          {people?.loaded === 0 ? '-' : actualHours}
          {isScheduled && <Text style={styles.scheduled}>{` / ${scheduledHours}`}</Text>}
        </Text>
      </View>
      {people && people.loaded < people.all && (
        <View style={styles.people}>
          <Icon name="users" size={14} color={theme.color.gray1} />
          <Text style={styles.label}>{`${people.loaded} / ${people.all}`}</Text>
        </View>
      )}
      {discrepancies > 0 && (
        <View style={styles.discrepancies}>
          <Text style={styles.count}>{discrepancies}</Text>
          <Icon name="alert-circle" size={20} color={theme.color.red} />
        </View>
      )}
      <View style={styles.pills}>
        {lateTags > 0 && <Pill text={t('{{numLate}} Late', {numLate: lateTags})} />}
        {absentTags > 0 && <Pill text={t('{{numAbs}} Abs', {numAbs: absentTags})} />}
        {ecoTags > 0 && <Pill text={t('{{numAbs}} Early Clock Out', {numAbs: ecoTags})} />}
      </View>
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: spacing.mini,
    rowGap: spacing.micro,
    minHeight: 60,
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.gray4,
    backgroundColor: color.white,
  },
  label: {fontSize: 12, color: color.gray1},
  hours: {fontFamily: fontFamily.semiBold},
  scheduled: {color: color.gray1},
  people: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  discrepancies: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  count: {fontFamily: fontFamily.bold, color: color.red},
  pills: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: spacing.micro,
  },
});
