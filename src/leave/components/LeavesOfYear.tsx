import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {SectionList, StyleSheet} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getDeclinedDayOffApplicationsForUser} from '@/store/leave/applicationSelectors';
import {getOwnDayOffs} from '@/store/leave/dayOffSelectors';
import {sltLeaveAuditItemsForDisplay} from '@/store/leave/leaveTypeSelectors';
import {sltIsLeavePeriodSummaryReadEnabled} from '@/store/profile/organisationDetailSelectors';
import {sltToday} from '@/store/profile/orgTime';
import {AuditItem, AuditTrailHeader, type LeaveAuditItem} from './AuditItem';
import {LeaveItemDetail, type LeaveItem} from './LeaveItemDetail';

type SectionTitle = 'Ongoing' | 'Upcoming' | 'Declined' | 'History';

/** The signed-in user's leave of one year, in sections that fold. The history of the balances comes last. */
export const LeavesOfYear = ({year, onRefresh}: {year: number; onRefresh: () => void}) => {
  const today = useTypedSelector(sltToday);
  const declined = useTypedSelector(getDeclinedDayOffApplicationsForUser);
  const dayOffs = useTypedSelector(getOwnDayOffs);
  const history = useTypedSelector(sltLeaveAuditItemsForDisplay);
  const isByPeriod = useTypedSelector(sltIsLeavePeriodSummaryReadEnabled);
  const [closed, setClosed] = useState<readonly SectionTitle[]>([]);
  const toggle = (title: SectionTitle) =>
    setClosed(closed.includes(title) ? closed.filter(other => other !== title) : [...closed, title]);

  const [start, end] = [`${year}-01-01`, `${year}-12-31`];
  const reference = today.startsWith(String(year)) ? today : start;
  const contents: readonly (readonly [title: SectionTitle, items: readonly (LeaveItem | LeaveAuditItem)[]])[] = [
    ['Ongoing', dayOffs.filter(({date}) => date === reference)],
    ['Upcoming', dayOffs.filter(({date}) => date > reference && date <= end)],
    ['Declined', declined.filter(({startDate, endDate}) => startDate <= end && endDate >= start)],
    ['History', history],
  ];
  return (
    <SectionList
      stickySectionHeadersEnabled
      sections={contents.map(([title, items]) => ({title, data: closed.includes(title) ? [] : items}))}
      keyExtractor={({id}) => id}
      refreshing={false}
      onRefresh={onRefresh}
      renderSectionHeader={({section: {title}}) => (
        <>
          <FoldingHeader title={title} isOpen={!closed.includes(title)} onPress={() => toggle(title)} />
          {title === 'History' && !closed.includes(title) && !isByPeriod && <AuditTrailHeader />}
        </>
      )}
      renderItem={({item}) => ('recordType' in item ? <AuditItem item={item} /> : <LeaveItemDetail item={item} />)}
    />
  );
};

const FoldingHeader = ({title, isOpen, onPress}: {title: SectionTitle; isOpen: boolean; onPress: () => void}) => {
  const {t} = useTranslation();
  return (
    <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.header}>
      <Text style={styles.bold}>{t(title)}</Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} />
    </Touchable>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.gray4,
    backgroundColor: color.gray5,
  },
  bold: {fontFamily: fontFamily.bold},
});
