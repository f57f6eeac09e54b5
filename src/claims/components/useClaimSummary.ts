import {useCurrencyFormatter} from '../../common/labels/useCurrencyFormatter';
import {useTypedSelector} from '../../core/storeAccess';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import type {Claim} from '../state/claims';

/** "04 Mar 2024 | $12.34": when a claim was filed, and over how much. */
export const useClaimSummary = ({createdAt, amount}: Partial<Claim>) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {getFormattedCurrency} = useCurrencyFormatter();
  if (!createdAt || amount === undefined) return '';
  return `${momenttz(createdAt).format('DD MMM YYYY')} | ${getFormattedCurrency(amount, {withSuffix: false})}`;
};
