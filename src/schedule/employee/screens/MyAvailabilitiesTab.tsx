/*
 * Lists the user's stated availabilities week by week and opens one for editing when its card is
 * pressed. The store's selectors supply the grouped entries and the loading state, and pulling the
 * list down dispatches a new load whose result comes back through those selectors. Each card looks
 * up its covered sections by the availability's id and sums them up in a few tags.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SectionTag} from '@/common/info/SectionTag';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {isAllDay, timeToFromDiffDisplay} from '@/core/dates';
import type {DayAvailability} from '@/model/dayAvailability';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {listOwnDayAvailabilities} from '@/store/schedule/employee/availabilityOperations';
import {
  sltDayAvailabilitiesError,
  sltDayAvailabilitiesGroupedByWeek,
  sltDayAvailabilitiesLoading,
  sltSectionIdsOfDayAvailability,
} from '@/store/schedule/employee/availabilitySelectors';
import {sltCurrentUserSections} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {AddButtonsBar} from '../components/AddButtonsBar';
import {DayRow} from '../components/DayRow';
import {FoldingWeekList} from '../components/FoldingWeekList';

/** The days and hours at which the employee has said that they can work. */
export const MyAvailabilitiesTab = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // Nothing is sorted here: the weeks are passed on in the order in which the selector's object
  // gives its keys. An object without keys makes an empty list.
  const weeks = Object.entries(useTypedSelector(sltDayAvailabilitiesGroupedByWeek));
  const isLoading = useTypedSelector(sltDayAvailabilitiesLoading);
  const hasFailed = Boolean(useTypedSelector(sltDayAvailabilitiesError));
  return (
    <View style={styles.screen}>
      <AddButtonsBar />
      <FoldingWeekList
        // folds all weeks again when there are more or fewer of them
        key={weeks.length}
        weeks={weeks.map(([weekStart, items]) => ({weekStart, items}))}
        keyOf={({id}) => id}
        renderItem={availability => <DayAvailabilityListItem availability={availability} />}
        isLoading={isLoading}
        hasFailed={hasFailed}
        onRefresh={() => void dispatch(listOwnDayAvailabilities())}
        emptyTitle={t('No availabilites')}
        emptyText={t('Mark your availabilities and unavailabilities so your managers can find you quickly')}
      />
    </View>
  );
};

const DayAvailabilityListItem = ({availability}: {availability: DayAvailability}) => {
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // The range is a pair of start and end. Both are turned into moments by momenttz before they are
  // displayed, so the hours are those of the organisation's time zone and not of the phone's.
  const [start, end] = availability.availabilityRange;
  // The whole availability travels as a route parameter, not just its id. The edit screen falls
  // back on this copy when the store no longer holds the entry.
  const edit = () => navigate(EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY, {dayAvailability: availability});
  return (
    <DayRow date={availability.availabilityDate}>
      <Touchable onPress={edit} style={styles.card}>
        <View style={styles.hours}>
          <View style={styles.dot} />
          <Text style={styles.time}>
            {isAllDay(availability, momenttz) ? 'All Day' : timeToFromDiffDisplay(momenttz(start), momenttz(end))}
          </Text>
        </View>
        <DayAvailabilitySectionTagList id={availability.id} />
      </Touchable>
    </DayRow>
  );
};

const SHOWN_TAGS = 3;

const DayAvailabilitySectionTagList = ({id}: {id: string}) => {
  const sections = useTypedSelector(sltCurrentUserSections);
  const covered = useTypedCachedSelector(sltSectionIdsOfDayAvailability, {id});
  // Equal lengths alone wouldn't do: with the user's sections a and b, covering a and c also makes
  // two, but b is missing and the result is false. The first condition keeps the name of the
  // section on show when there is only one.
  const isEverywhere =
    covered.length > 1 && covered.length === sections.length && sections.every(section => covered.includes(section.id));
  // The first three covered ids decide which sections get a tag of their own. With five covered,
  // that makes three tags and "+ 2 more"; with exactly three, the extra label is left out.
  const shown = covered.slice(0, SHOWN_TAGS);
  // The tags follow the order of the user's sections, not that of the covered ids. A section whose
  // tag is empty shows its name. Labels may repeat, which is why the list below uses the index as
  // its key.
  const tags = isEverywhere
    ? ['ALL SECTIONS']
    : [
        ...sections.flatMap(({id: sectionId, tag, name}) => (shown.includes(sectionId) ? [tag || name] : [])),
        ...(covered.length > SHOWN_TAGS ? [`+ ${covered.length - SHOWN_TAGS} more`] : []),
      ];
  return (
    <View style={styles.tags}>
      {tags.map((tag, index) => (
        <SectionTag key={index} label={tag} />
      ))}
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1},
  card: {gap: spacing.tiny, padding: spacing.mini, borderWidth: 2, borderRadius: 10, borderColor: color.gray4},
  hours: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: color.turquoise},
  time: {fontFamily: fontFamily.bold},
  // makes up for the margin that each tag has
  tags: {flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.micro, marginHorizontal: -spacing.micro},
});
