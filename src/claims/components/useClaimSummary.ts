import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import type {Claim} from '@/model/claim';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

/** The date and the amount of a claim: "04 Mar 2024 | $12.34" */
export const useClaimSummary = ({createdAt, amount}: Partial<Claim>) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {getFormattedCurrency} = useCurrencyFormatter();
  if (!createdAt || amount === undefined) return '';
  return `${dateDisplayWithLetterMonths(momenttz(createdAt))} | ${getFormattedCurrency(amount, {withSuffix: false})}`;
};
