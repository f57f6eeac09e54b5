/*
 * Shows weeks as sections that fold and unfold, with the caller supplying the items, their keys
 * and their rendering. The component itself holds just the list of open weeks; loading, failure
 * and refreshing come from outside. A tap on a header goes through `toggle`, which changes that
 * list and so the data each section receives.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {LayoutAnimation, SectionList, StyleSheet} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {EmptyList} from '@/common/placeholders/EmptyList';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getWeekRangeString, type DateKey} from '@/core/dates';
import {sltThisWeek} from '@/store/profile/orgTime';

interface WeekHeaderProps {
  weekStart: DateKey;
  isOpen: boolean;
  onPress: () => void;
}

const WeekHeader = ({weekStart, isOpen, onPress}: WeekHeaderProps) => {
  const {t} = useTranslation();
  // Compared by `===` with `weekStart`, so both must be keys of the same form and for the same
  // first day of the week.
  const thisWeek = useTypedSelector(sltThisWeek).startDate;
  return (
    <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.week}>
      <Text style={styles.range}>
        {weekStart === thisWeek ? t('THIS WEEK') : getWeekRangeString(weekStart).toUpperCase()}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={theme.color.gray2} />
    </Touchable>
  );
};

interface FoldingWeekListProps<Item> {
  /**
   * `weekStart` serves as section key and as fold state, so it must be unique: two entries with
   * the same start would open and close together.
   */
  weeks: readonly {weekStart: DateKey; items: readonly Item[]}[];
  /** The weeks that are open at first. */
  openAtFirst?: readonly DateKey[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => React.JSX.Element | null;
  isLoading: boolean;
  /** The weeks could not be loaded. */
  hasFailed: boolean;
  onRefresh: () => void;
  emptyTitle: string;
  emptyText: string;
}

/** A list of weeks. A tap on a week unfolds its items. */
export const FoldingWeekList = <Item,>({
  weeks,
  openAtFirst = [],
  keyOf,
  renderItem,
  isLoading,
  hasFailed,
  onRefresh,
  emptyTitle,
  emptyText,
}: FoldingWeekListProps<Item>) => {
  const {t} = useTranslation();
  // `openAtFirst` is read on the first render alone; a later change of the property opens or
  // closes nothing.
  const [open, setOpen] = useState(openAtFirst);
  // The animation applies to the next layout change, so it is set up before the state. With A
  // open, a tap on B gives A and B, and a tap on A then leaves B.
  const toggle = (week: DateKey) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(open.includes(week) ? open.filter(other => other !== week) : [...open, week]);
  };
  // A folded week stays in `sections` with empty data, which keeps its header there to tap. The
  // refresh spinner needs at least one week; before that, `EmptyList` is given the loading state
  // instead.
  return (
    <SectionList
      style={styles.list}
      sections={weeks.map(({weekStart, items}) => ({key: weekStart, data: open.includes(weekStart) ? items : []}))}
      keyExtractor={keyOf}
      renderItem={({item}) => renderItem(item)}
      renderSectionHeader={({section: {key}}) => (
        <WeekHeader weekStart={key} isOpen={open.includes(key)} onPress={() => toggle(key)} />
      )}
      stickySectionHeadersEnabled={false}
      refreshing={isLoading && weeks.length > 0}
      onRefresh={onRefresh}
      ListHeaderComponent={
        // some of the weeks may be known from other calls
        hasFailed && weeks.length ? (
          <NotLoadedLine text={t('This list could not be loaded.')} retry={onRefresh} />
        ) : null
      }
      ListEmptyComponent={
        <EmptyList {...{isLoading, hasFailed}} retry={onRefresh} title={emptyTitle} subtitle={emptyText} />
      }
    />
  );
};

const styles = StyleSheet.create({
  list: {flex: 1},
  week: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: theme.spacing.small,
    borderBottomWidth: 1,
    borderColor: theme.color.gray4,
  },
  range: {fontFamily: theme.fontFamily.bold},
});
