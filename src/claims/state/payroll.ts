import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {requestFlow} from '../../core/requestFlow';
import {by, groupBy} from '../../core/values';
import {PayrunPeriodLabels, type PayrunPeriod} from '../../store/enums';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {fetchOwnPayruns} from './actions';

export interface Payrun {
  /** 1 to 12, of the year that was asked for. */
  month: number;
  periodType: PayrunPeriod;
  timesheetStart?: string;
  timesheetEnd?: string;
  publishedAt?: string;
}
/** One payslip of the user. */
export interface PayrunParticipant {
  payslipUrl: string;
  Payrun: Payrun;
}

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

interface PayrollState {
  readonly loading: boolean;
  /** The last answer could not be had. */
  readonly hasFailed: boolean;
  /** What `list` is about. */
  readonly year?: number;
  readonly list: readonly PayrunParticipant[];
}
const initialState: PayrollState = {loading: false, hasFailed: false, list: []};

export const payrollReducer = (state = initialState, action: Action): PayrollState => {
  if (fetchOwnPayruns.request.match(action)) {
    const {year} = action.payload;
    // one year's payslips must not stand under another
    return {loading: true, hasFailed: false, year, list: year === state.year ? state.list : initialState.list};
  }
  if (fetchOwnPayruns.success.match(action)) return {...state, loading: false, list: action.payload};
  if (fetchOwnPayruns.failure.match(action)) return {...state, loading: false, hasFailed: true};
  return state;
};

export const fetchOwnPayrunsFlow = requestFlow(fetchOwnPayruns, 'newestOnly', ({payroll}, request) =>
  payroll.payruns.listOwn(request),
);
export const payrollEpics = combineEpics(fetchOwnPayrunsFlow);

export const sltPayrollState = ({payroll}: RootState) => payroll;
export const sltIsLoading = (state: RootState) => sltPayrollState(state).loading;
export const sltParticipantListWithPayruns = (state: RootState) => sltPayrollState(state).list;
export const sltParticipantListWithPayrunsByMonth = createSelector([sltParticipantListWithPayruns], participants =>
  groupBy(participants, ({Payrun: {month}}) => String(month)),
);
export const sltPayrunMonthNumbers = createSelector([sltParticipantListWithPayrunsByMonth], Object.keys);

/** What is not published yet comes first. */
const publishedAt = ({Payrun}: PayrunParticipant) =>
  Payrun.publishedAt ? new Date(Payrun.publishedAt).getTime() : Infinity;

/** The newest month first, and in it what was published last. */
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
