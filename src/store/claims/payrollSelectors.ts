import {createSelector} from 'reselect';
import {by, groupBy} from '@/core/values';
import {PayrunPeriodLabels, type PayrunParticipant} from '@/model/payroll';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';

export interface PayslipRow {
  payPeriodType: string;
  timesheetPeriod: string;
  publishedDate: string;
  payslipUrl: string;
}
export interface PayslipSection {
  month: string;
  items: readonly PayslipRow[];
}

export const sltPayrollState = ({payroll}: RootState) => payroll;
export const sltIsLoading = (state: RootState) => sltPayrollState(state).loading;
const sltParticipantListWithPayruns = (state: RootState) => sltPayrollState(state).list;
const sltParticipantListWithPayrunsByMonth = createSelector([sltParticipantListWithPayruns], participants =>
  groupBy(participants, ({Payrun: {month}}) => String(month)),
);
const sltPayrunMonthNumbers = createSelector([sltParticipantListWithPayrunsByMonth], Object.keys);

/** The time by which payslips are sorted, newest first. Those that are not published yet count as the newest. */
const publishedAt = ({Payrun}: PayrunParticipant) =>
  Payrun.publishedAt ? new Date(Payrun.publishedAt).getTime() : Infinity;

/** The payslips by month: the latest month first, and in each month the payslip that was published last. */
export const sltPayslipSections = createSelector(
  [sltParticipantListWithPayrunsByMonth, sltPayrunMonthNumbers, makeOrgMomenttz],
  (participants, months, momenttz): readonly PayslipSection[] => {
    const toRow = ({payslipUrl, Payrun}: PayrunParticipant): PayslipRow => {
      const {periodType, timesheetStart, timesheetEnd, publishedAt: published} = Payrun;
      const period = [timesheetStart, timesheetEnd].map(day => day && momenttz(day).format('DD MMM'));
      return {
        payPeriodType: PayrunPeriodLabels[periodType] ?? '',
        timesheetPeriod: period.every(Boolean) ? period.join(' - ') : '-',
        publishedDate: published ? momenttz(published).format('YYYY-MM-DD') : '-',
        payslipUrl,
      };
    };
    return [...months].sort(by(month => -month)).map(month => ({
      month: momenttz(month, 'MM').format('MMMM'),
      items: [...(participants[month] ?? [])].sort(by(participant => -publishedAt(participant))).map(toRow),
    }));
  },
);
