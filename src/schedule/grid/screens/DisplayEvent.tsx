import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Field} from '@/common/forms/Field';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {longDayLongDateDisplay, momentFromDateKey} from '@/core/dates';
import {HelpArticleLinks} from '@/core/webPages';
import {openAddress} from '@/platform/links';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltNotesByDate} from '@/store/schedule/grid/weekNotes';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {sltIsOneOffRateDate, sltIsWeeklyRateDay} from '@/store/timesheet/specialRateSelectors';

/** The note and the special wages of a day in the section's schedule. */
export const DisplayEvent = () => {
  const {t} = useTranslation();
  const {dateKey} = useScreenParams(ScheduleRoutes.EVENTVIEW);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const note = useTypedSelector(sltNotesByDate)[dateKey];
  const isEvent = useTypedSelector(state => sltIsOneOffRateDate(state, {dateKey, sectionId}));
  const isWeekend = useTypedSelector(state => sltIsWeeklyRateDay(state, {dateKey, sectionId}));
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {longDayLongDateDisplay(momentFromDateKey(dateKey))}
      </Typography.Subheader>
      <Field title={t('TITLE')}>
        <Text style={styles.value}>{note?.title ?? ''}</Text>
      </Field>
      <Field title={t('DESCRIPTION')}>
        <Text style={styles.value}>{note?.description ?? ''}</Text>
      </Field>
      <Field title={t('SPECIAL WAGE')}>
        <View style={styles.chips}>
          <Chip text={t('Event')} isMarked={isEvent} />
          <Chip text={t('Weekend')} isMarked={isWeekend} />
        </View>
      </Field>
      <Touchable
        accessibilityRole="link"
        onPress={() => void openAddress(HelpArticleLinks.ADD_AND_EDIT_NOTES)}
        style={styles.link}
      >
        <Icon name="file-text" size={18} color={theme.color.turquoise} />
        <Text style={styles.linkText}>{t('Learn how to add / edit notes')}</Text>
      </Touchable>
    </ScrollView>
  );
};

const Chip = ({text, isMarked}: {text: string; isMarked: boolean}) => (
  <View aria-selected={isMarked} style={[styles.chip, isMarked && styles.marked]}>
    <Text style={isMarked ? styles.markedText : styles.chipText}>{text}</Text>
  </View>
);

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  page: {gap: spacing.regular, padding: spacing.regular},
  value: {minHeight: 32, paddingBottom: spacing.tiny, borderBottomWidth: 1, borderColor: color.gray4},
  chips: {flexDirection: 'row', gap: spacing.mini},
  chip: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  marked: {borderColor: color.turquoise},
  chipText: {color: color.gray2},
  markedText: {fontFamily: fontFamily.semiBold, color: color.turquoise},
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 56,
    borderTopWidth: 1,
    borderColor: color.gray4,
  },
  linkText: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
