import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Spinner} from '@/common/placeholders/Spinner';
import {ALL_SECTIONS} from '@/model/section';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {getShiftsLoading} from '@/store/schedule/shifts/shiftSelectors';
import {exportTsCsvDetail, timesheetExported} from '@/store/timesheet/orgTimesheetActions';
import {sltEndDate, sltIsExporting, sltStartDate} from '@/store/timesheet/orgTimesheetSelectors';

/** Exports the clock records of the shown days and outlet as a table, which the user can share. */
export const ExportTimesheetButton = ({sectionId}: {sectionId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const isLoading = useTypedSelector(getShiftsLoading);
  const isExporting = useTypedSelector(sltIsExporting);
  const organisation = useTypedSelector(sltCurrOrgName);
  const startDate = useTypedSelector(sltStartDate);
  const endDate = useTypedSelector(sltEndDate);
  if (isLoading || isExporting) return <Spinner size="small" height={44} style={{width: 44}} />;
  const share = () => {
    dispatch(timesheetExported({startDate, endDate}));
    const staffSectionIds = sectionId === ALL_SECTIONS ? undefined : sectionId;
    dispatch(
      exportTsCsvDetail.request({
        payload: {from: startDate, to: endDate, staffSectionIds},
        fileName: `ClockRecord_${organisation}_${startDate}to${endDate}`,
      }),
    );
  };
  return <IconButton name="share" iconStyle={{fontSize: 20}} accessibilityLabel={t('Share')} onPress={share} />;
};
