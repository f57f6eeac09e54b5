import {useTranslation} from 'react-i18next';
import {EMPTY_IMAGES, EmptyState} from '../../common/EmptyState';

/** Says that nothing is known, which is not the same as nothing there. */
export const NotLoaded = ({text, retry}: {text: string; retry: () => void}) => {
  const {t} = useTranslation();
  return (
    <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={text} showButton buttonText={t('Try again')} onPress={retry} />
  );
};

export const PayslipsNotLoaded = ({retry}: {retry: () => void}) => {
  const {t} = useTranslation();
  return <NotLoaded text={t('Your payslips could not be loaded.')} retry={retry} />;
};

export const MyPayslipEmptyState = ({year}: {year: string}) => {
  const {t} = useTranslation();
  return <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={t('Looks like there are no new payslips for ') + year} />;
};
