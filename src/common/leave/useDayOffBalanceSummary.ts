import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import type {DateKey} from '@/core/dates';
import {isCancelled} from '@/core/sessionScope';
import type {DayOffBalanceSummary} from '@/model/leaveBalance';
import {dayOffBalancesApi} from '@/store/leave/applicationsApi';
import {sltIsLeavePeriodSummaryReadEnabled} from '@/store/profile/organisationDetailSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';

/**
 * What somebody has left on a date, asked again whenever the screen comes into focus.
 * There are no balances until the answer for exactly this person and date is there: an old one would be a wrong one.
 */
export const useDayOffBalanceSummary = (userId: string, date: DateKey) => {
  const isByPeriod = useTypedSelector(sltIsLeavePeriodSummaryReadEnabled);
  const isFocused = useIsFocused();
  const question = [userId, date, isByPeriod].join();
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<{question: string; balances?: DayOffBalanceSummary}>();

  useEffect(() => {
    if (!userId || !isFocused) return;
    let isAwaited = true;
    const take = (balances?: DayOffBalanceSummary) => isAwaited && setAnswer({question, balances});
    dayOffBalancesApi.summary(userId, date, isByPeriod).then(take, error => !isCancelled(error) && take());
    return () => {
      isAwaited = false;
    };
  }, [userId, date, isByPeriod, isFocused, question, attempt]);

  const known = answer?.question === question ? answer : undefined;
  return {
    dayOffBalances: known?.balances,
    hasFailed: Boolean(known && !known.balances),
    retry: () => {
      setAnswer(undefined);
      setAttempt(attempt + 1);
    },
  };
};
