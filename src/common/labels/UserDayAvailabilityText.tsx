import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {isAllDay, timeToFromDiffDisplay} from '@/core/dates';
import {HelpArticleLinks} from '@/core/webPages';
import type {DayAvailability} from '@/model/dayAvailability';
import {openAddress} from '@/platform/links';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {TextLink} from '../TextLink';
import {theme} from '../theme';

/** Says when a part-timer can work on a day. */
export const UserDayAvailabilityText = ({
  dayAvailability,
}: {
  dayAvailability: Pick<DayAvailability, 'availabilityRange'>;
}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [start, end] = dayAvailability.availabilityRange;
  return (
    <View style={styles.row}>
      <View style={styles.dot} />
      <TextLink
        text={
          isAllDay(dayAvailability, momenttz)
            ? t('Available all day')
            : t('Available from {{timeDiff}}', {timeDiff: timeToFromDiffDisplay(momenttz(start), momenttz(end))})
        }
        onPress={() => void openAddress(HelpArticleLinks.SCHEDULING_PART_TIMERS)}
        textStyle={styles.availability}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: theme.color.turquoise},
  availability: {color: theme.color.navy, textDecorationLine: 'underline'},
});
