import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {noop} from '@/core/values';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {ClockHistoryItem} from './ClockHistoryItem';
import {SummaryRow} from './SummaryRow';

const time = (text: string) => `2024-03-04T${text}:00.000Z`;
const row = {
  title: 'Mon, 04 Mar',
  scheduledStart: time('01:00'),
  scheduledEnd: time('09:00'),
  clockIn: {recordType: 'CLOCK_IN', time: time('01:20')},
  clockOut: {recordType: 'CLOCK_OUT_OVERRIDE', time: time('17:05')},
  hours: 7.5,
  onPress: noop,
} as const;

const RoundingOpener = () => {
  const dispatch = useDispatch();
  const roundingBreakdowns = [
    {
      timeclockType: 'Time In',
      actualTime: '08:55',
      roundedTime: '09:00',
      roundingFormula: 'Round to scheduled Time In',
    },
    {timeclockType: 'Break', actualTime: '36 min', roundedTime: '30 min', roundingFormula: 'Round down 15 min'},
  ] as const;
  return (
    <RoundedButton
      text="RoundingBreakdownModal"
      onPress={() => dispatch(showModalAction(ModalTypes.TIMESHEET_ROUNDING_BREAKDOWN_MODAL, {roundingBreakdowns}))}
    />
  );
};

/** Examples for the page that shows every component in all its states. */
export const timesheetSpecimens = {
  SummaryRow: () => (
    <SummaryRow
      hours={{actualHours: '38h 20m', scheduledHours: '40h 00m'}}
      tags={{lateTags: 2, absentTags: 1, ecoTags: 1}}
      discrepancies={3}
    />
  ),
  ClockHistoryItem: () => (
    <>
      <ClockHistoryItem {...row} acknowledged status="LATE_AND_ECO" breakDuration={45} />
      <ClockHistoryItem {...row} acknowledgeMode isAcknowledgeSelected status="LATE" />
      <ClockHistoryItem {...row} isMissingClockOut clockOut={null} isBreakOngoing isBreakOverridden breakDuration={5} />
      <ClockHistoryItem {...row} status="ABSENT" hours={0} />
      <ClockHistoryItem
        {...row}
        pending
        hours={undefined}
        clockIn={undefined}
        clockOut={undefined}
        pendingClockInTime={time('01:00')}
        pendingClockOutTime={time('09:30')}
      />
    </>
  ),
  RoundingBreakdownModal: RoundingOpener,
};
