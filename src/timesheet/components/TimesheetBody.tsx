import {useScrollToTop} from '@react-navigation/native';
import {useMemo, useRef} from 'react';
import {FlatList, StyleSheet} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TourZone} from '@/common/tour/TourZone';
import {useAppTour, useFixedCicoAppTour, useScheduledCicoAppTour} from '@/common/tour/useAppTour';
import {sltCanStartAppTour, sltIsFixedCicoAppTourOn, sltIsScheduledCicoAppTourOn} from '@/store/onboarding/selectors';
import type {OrgTimesheetItem, TimesheetRowModel} from '@/store/timesheet/orgTimesheetSelectors';
import {TimesheetBodyItem, TimesheetBodySectionName, TimesheetBodySectionSummary} from './orgTimesheetRows';

type TimesheetDataRow = {key: string; user: TimesheetRowModel['user']} & (
  {itemType: 'NAME'} | {itemType: 'SUMMARY'} | {itemType: OrgTimesheetItem['itemType']; row: OrgTimesheetItem}
);

/** The list of timesheets: for each person their name, their hours and a row for each thing on their days. */
const flatMapUserTimesheetToDataRows = (models: readonly TimesheetRowModel[]) =>
  models.flatMap(({user, items}): TimesheetDataRow[] => [
    {key: `${user.uid}-name`, itemType: 'NAME', user},
    {key: `${user.uid}-summary`, itemType: 'SUMMARY', user},
    ...items.map(row => ({key: row.item.id, itemType: row.itemType, user, row})),
  ]);

const renderItem = ({item}: {item: TimesheetDataRow}) => {
  if (item.itemType === 'NAME') return <TimesheetBodySectionName user={item.user} />;
  if (item.itemType === 'SUMMARY') return <TimesheetBodySectionSummary user={item.user} />;
  return <TimesheetBodyItem user={item.user} {...item.row} />;
};

interface TimesheetBodyProps {
  timesheetData: readonly TimesheetRowModel[];
  onRefresh: () => void;
  onEndReached: () => void;
}

export const TimesheetBody = ({timesheetData, onRefresh, onEndReached}: TimesheetBodyProps) => {
  const list = useRef<FlatList<TimesheetDataRow>>(null);
  const rows = useMemo(() => flatMapUserTimesheetToDataRows(timesheetData), [timesheetData]);
  // pressing the tab again scrolls to the top
  useScrollToTop(list);

  const isBasicTourOn = useTypedSelector(sltCanStartAppTour);
  const isScheduledTourOn = useTypedSelector(sltIsScheduledCicoAppTourOn);
  const isFixedTourOn = useTypedSelector(sltIsFixedCicoAppTourOn);
  const isTourGuide = isBasicTourOn || isScheduledTourOn || isFixedTourOn;
  useAppTour(8);
  useScheduledCicoAppTour(6);
  useFixedCicoAppTour(6);
  return (
    <TourZone
      zone={isBasicTourOn ? 8 : 6}
      isTourGuide={isTourGuide}
      text={
        'With Rostiva, your staff will be able to view their work history, and raise any discrepancies earlier.\n\nOwners and managers can tap in to each clock record and make changes to it.'
      }
      style={isTourGuide ? styles.besideTour : styles.full}
    >
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderItem}
        keyExtractor={({key}) => key}
        refreshing={false}
        onRefresh={onRefresh}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.8}
        windowSize={5}
      />
    </TourZone>
  );
};

const styles = StyleSheet.create({full: {flex: 1}, besideTour: {flex: 0.45}});
