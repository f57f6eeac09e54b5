import {createSelector} from 'reselect';
import {by, groupBy} from '@/core/values';
import type {PayrunParticipant} from '@/model/payroll';
import type {RootState} from '@/store/rootReducer';

export interface PayslipSection {
  /** "1" to "12" */
  month: string;
  items: readonly PayrunParticipant[];
}

export const sltPayrollState = ({payroll}: RootState) => payroll;
/** @public */ export const sltIsLoading = (state: RootState) => sltPayrollState(state).loading;
const sltParticipantListWithPayruns = (state: RootState) => sltPayrollState(state).list;
const sltParticipantListWithPayrunsByMonth = createSelector([sltParticipantListWithPayruns], participants =>
  groupBy(participants, ({Payrun: {month}}) => String(month)),
);

/** The time by which payslips are sorted, newest first. Those that are not published yet count as the newest. */
const publishedAt = ({Payrun}: PayrunParticipant) =>
  Payrun.publishedAt ? new Date(Payrun.publishedAt).getTime() : Infinity;

/** The payslips by month: the latest month first, and in each month the payslip that was published last. */
export const sltPayslipSections = createSelector(
  [sltParticipantListWithPayrunsByMonth],
  (participants): readonly PayslipSection[] =>
    Object.entries(participants)
      .sort(by(([month]) => -month))
      .map(([month, items]) => ({month, items: [...items].sort(by(participant => -publishedAt(participant)))})),
);
