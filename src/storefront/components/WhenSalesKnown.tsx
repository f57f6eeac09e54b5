import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {sltHasEnded} from '@/store/app/selectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {listDayAggregates} from '@/store/storefront/actions';
import {sltAreSalesKnown, sltStorefrontDate} from '@/store/storefront/daySelectors';

/** Shows its children when the sales of the day are known. Until then nobody can replace figures that they don't see. */
export const WhenSalesKnown = ({children}: {children: ReactNode}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const date = useTypedSelector(sltStorefrontDate);
  const areKnown = useTypedSelector(sltAreSalesKnown);
  const hasFailed = useTypedSelector(state => sltHasEnded(state, listDayAggregates.request.type));
  if (areKnown) return children;
  if (!hasFailed) return <Spinner height={60} />;
  const load = () => dispatch(listDayAggregates.request({sectionId, start: date, end: date}));
  return <NotLoadedLine text={t('The sales could not be loaded.')} retry={load} />;
};
