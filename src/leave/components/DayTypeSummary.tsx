import {useTranslation} from 'react-i18next';
import {BoxButton} from '@/common/buttons/BoxButton';
import {useNavigate} from '@/common/hooks/navigation';
import {useAnswerKey} from '@/common/hooks/useAnswerKey';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import type {DayTypesByDate} from '@/model/leave';
import {getDayTypeBreakdownString} from '@/store/leave/dayTypes';
import {SharedRoutes} from '@/store/navigation/routes';

interface DayTypeSummaryProps {
  days: DayTypesByDate;
  /** Missing when the days can't be changed. */
  onChange?: (days: DayTypesByDate) => void;
}

/** Sums up the days of an application. A tap opens the screen that tells how much of each day is taken. */
export const DayTypeSummary = ({days, onChange}: DayTypeSummaryProps) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const screen = useStackScreen(SharedRoutes.EDIT_LEAVE_DAYS);
  const answerTo = useAnswerKey((chosen: DayTypesByDate) => onChange?.(chosen));
  return (
    <BoxButton
      label={t('Leave Days')}
      text={getDayTypeBreakdownString(Object.values(days))}
      icon="chevron-down"
      onPress={screen ? () => navigate(screen, {days, answerTo: onChange && answerTo}) : undefined}
    />
  );
};
