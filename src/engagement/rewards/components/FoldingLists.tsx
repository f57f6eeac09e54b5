import {useState, type ReactElement, type ReactNode} from 'react';
import {RefreshControl, SectionList, StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface FoldingList {
  title: string;
  /** Shown between the title and the rows. */
  filter?: ReactNode;
  /** Each has a `key`. */
  rows: readonly ReactElement[];
  /** Shown if there are no rows. */
  empty: ReactNode;
}
interface FoldingListsProps {
  lists: readonly FoldingList[];
  header?: ReactElement;
  isLoading: boolean;
  onRefresh: () => void;
}

/** Lists that open and close when their title is pressed. A catalogue can be long: only rows in view are drawn. */
export const FoldingLists = ({lists, header, isLoading, onRefresh}: FoldingListsProps) => {
  const [closed, setClosed] = useState<readonly string[]>([]);
  const toggle = (title: string) =>
    setClosed(closed.includes(title) ? closed.filter(other => other !== title) : [...closed, title]);
  return (
    <SectionList
      sections={lists.map(list => ({...list, data: closed.includes(list.title) ? [] : list.rows}))}
      keyExtractor={(row, index) => row.key ?? String(index)}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl refreshing={isLoading} onRefresh={onRefresh} />}
      contentContainerStyle={styles.content}
      ListHeaderComponent={header}
      renderSectionHeader={({section: {title, filter, rows, empty}}) => {
        const isOpen = !closed.includes(title);
        return (
          <View style={styles.top}>
            <Touchable aria-expanded={isOpen} onPress={() => toggle(title)} style={styles.header}>
              <Text style={styles.title}>{title}</Text>
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} />
            </Touchable>
            {isOpen && filter}
            {isOpen && !rows.length && empty}
          </View>
        );
      }}
      renderItem={({item}) => <View style={styles.row}>{item}</View>}
    />
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  content: {padding: spacing.small, paddingBottom: spacing.extraLarge},
  top: {gap: spacing.mini, marginTop: spacing.small, paddingBottom: spacing.mini},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  title: {flexShrink: 1, fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  row: {paddingBottom: spacing.mini},
});
