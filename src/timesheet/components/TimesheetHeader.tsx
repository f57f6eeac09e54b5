import {useState, type ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {FilterChip} from '@/common/buttons/FilterChip';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {OrgDays} from './OrgDays';
import {SummaryRow} from './SummaryRow';

interface TimesheetHeaderProps {
  sectionLabel: string;
  showSectionListPicker: () => void;
  selectedUserCount: number;
  showUserListPicker: () => void;
  resetFilter: () => void;
  totals: ComponentProps<typeof SummaryRow>;
}

/** The head of the timesheets: the chosen days and people, and their total hours. */
export const TimesheetHeader = ({
  sectionLabel,
  showSectionListPicker,
  selectedUserCount,
  showUserListPicker,
  resetFilter,
  totals,
}: TimesheetHeaderProps) => {
  const {t} = useTranslation();
  const [isFilterShown, setIsFilterShown] = useState(false);
  return (
    <View>
      <View style={styles.bar}>
        <Touchable
          accessibilityLabel={t('Filter')}
          aria-expanded={isFilterShown}
          onPress={() => setIsFilterShown(!isFilterShown)}
          style={styles.control}
        >
          <Icon name="filter" size={20} color={theme.color.navy} />
          <Icon name={isFilterShown ? 'chevron-up' : 'chevron-down'} size={16} color={theme.color.navy} />
        </Touchable>
        <OrgDays />
        <Touchable
          accessibilityLabel={`${t('Select Section')}: ${sectionLabel}`}
          onPress={showSectionListPicker}
          style={styles.control}
        >
          <Icon name="users" size={20} color={theme.color.navy} />
          <Text style={styles.section}>{sectionLabel}</Text>
          <Icon name="chevron-down" size={16} color={theme.color.navy} />
        </Touchable>
      </View>
      {isFilterShown && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          <FilterChip
            hasSelector
            active={selectedUserCount > 0}
            filterContent={selectedUserCount ? `${selectedUserCount} ${t('Staff')}` : t('Staff')}
            onPress={showUserListPicker}
          />
          <FilterChip hasCross active={false} filterContent={t('Clear')} onPress={resetFilter} />
        </ScrollView>
      )}
      <SummaryRow {...totals} />
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.tiny,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  control: {flexDirection: 'row', alignItems: 'center', gap: 2, minWidth: 44, minHeight: 48},
  section: {fontFamily: fontFamily.semiBold, fontSize: 12},
  chips: {gap: spacing.tiny, paddingVertical: spacing.tiny, paddingHorizontal: spacing.small},
});
