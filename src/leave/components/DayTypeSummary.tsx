import {BoxButton} from '@/common/buttons/BoxButton';
import {useNavigate} from '@/common/hooks/navigation';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import type {DayTypesByDate} from '@/model/leave';
import {getDayTypeBreakdownString} from '@/store/leave/dayTypes';
import {
  DailyRoutes,
  EmployeeScheduleRoutes,
  ProfileRoutes,
  ScheduleRoutes,
  StoreFrontRoutes,
  TimesheetRoutes,
} from '@/store/navigation/routes';

const dayScreens = [
  ...[DailyRoutes, ProfileRoutes, ScheduleRoutes, StoreFrontRoutes, TimesheetRoutes].map(
    ({EDIT_LEAVE_DAYS}) => EDIT_LEAVE_DAYS,
  ),
  EmployeeScheduleRoutes.EMPSCHED_APPLICATION_DAY_TYPE_BREAKDOWN,
];

interface DayTypeSummaryProps {
  days: DayTypesByDate;
  /** Absent when the days can only be looked at. */
  onChange?: (days: DayTypesByDate) => void;
}

/** The days of an application, which lead to how much of each is taken. */
export const DayTypeSummary = ({days, onChange}: DayTypeSummaryProps) => {
  const navigate = useNavigate();
  const screen = useStackScreen(dayScreens);
  return (
    <BoxButton
      text={getDayTypeBreakdownString(Object.values(days))}
      icon="chevron-down"
      onPress={screen ? () => navigate(screen, {days, onChange}) : undefined}
    />
  );
};
