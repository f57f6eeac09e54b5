import {useTranslation} from 'react-i18next';
import {EMPTY_IMAGES, EmptyState} from '@/common/placeholders/EmptyState';
import {NotLoaded} from '@/common/placeholders/NotLoaded';

export const PayslipsNotLoaded = ({retry}: {retry: () => void}) => {
  const {t} = useTranslation();
  return <NotLoaded text={t('Your payslips could not be loaded.')} retry={retry} />;
};

export const MyPayslipEmptyState = ({year}: {year: string}) => {
  const {t} = useTranslation();
  return <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={t('Looks like there are no new payslips for ') + year} />;
};
