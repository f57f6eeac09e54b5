import {useRoute} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {sltIsManagerOrOwner} from '../../../auth/state/selectors';
import {IconButton} from '../../../common/IconButton';
import {Spinner} from '../../../common/Spinner';
import {useTypedSelector} from '../../../core/storeAccess';
import {sltCurrOrgName} from '../../../profile/state/selectors';
import {ALL_SECTIONS} from '../../../store/constants';
import {getShiftsLoading} from '../../../store/selectors/shifts';
import {sltEndDate, sltIsExporting, sltStartDate} from '../../state/orgTimesheet';
import {exportTsCsvDetail, timesheetExported} from '../../state/orgTimesheetActions';

/** Shares the clock records of the days and the outlet on show, as a table. */
export const ExportTimesheetButton = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {currentSectionId} = (useRoute().params ?? {}) as {currentSectionId?: string};
  const isManager = useTypedSelector(sltIsManagerOrOwner);
  const isLoading = useTypedSelector(getShiftsLoading);
  const isExporting = useTypedSelector(sltIsExporting);
  const organisation = useTypedSelector(sltCurrOrgName);
  const startDate = useTypedSelector(sltStartDate);
  const endDate = useTypedSelector(sltEndDate);
  if (!isManager) return null;
  if (isLoading || isExporting) return <Spinner size="small" height={44} style={{width: 44}} />;
  const share = () => {
    dispatch(timesheetExported({startDate, endDate}));
    const staffSectionIds = currentSectionId && currentSectionId !== ALL_SECTIONS ? currentSectionId : undefined;
    dispatch(
      exportTsCsvDetail.request({
        payload: {from: startDate, to: endDate, staffSectionIds},
        fileName: `ClockRecord_${organisation}_${startDate}to${endDate}`,
      }),
    );
  };
  return <IconButton name="share" iconStyle={{fontSize: 20}} accessibilityLabel={t('Share')} onPress={share} />;
};
