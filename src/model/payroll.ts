import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const PayrollScopes = named('Global', 'Singapore');
export type PayrollScope = ValueOf<typeof PayrollScopes>;

/** Overtime is what exceeds the hours of the contract, or those of each shift. The first value does end in a space. */
export const OvertimeCalculationMethod = {
  CONTRACT_HOUR_BASED: 'CONTRACT_HOUR_BASED ',
  SHIFT_BASED: 'SHIFT_BASED',
} as const;
export type OvertimeCalculationMethod = ValueOf<typeof OvertimeCalculationMethod>;

export const Currency = named('SGD', 'MYR', 'IDR', 'THB', 'EUR');
export type Currency = ValueOf<typeof Currency>;
/** Amounts in a currency without a locale of its own are written as in Singapore. */
export const CurrencyLocale = {EN_SG: 'en-SG', EN_MY: 'en-MY', ID_ID: 'id-ID', TH_TH: 'th-TH'} as const;

export const PayrollStatus = named('IN_PROGRESS', 'DONE');

// The field names of the service's payroll records, spelled as it spells them.
export const COMPENSATION_FIELDS = {
  TYPE: 'type',
  CYCLE: 'cycle',
  RATE: 'rate',
  RECURRING_SPECIAL_RATE: 'recurringSpecialRate',
  ONE_OFF_SPECIAL_RATE: 'oneOffSpecialRate',
  DAILY_HOURS: 'dailyHours',
  WEEKLY_HOURS: 'weeklyHours',
  OVERTIME_RATE: 'overtimeRate',
  LATEST: 'latest',
  EFFECTIVE_DATE: 'effectiveDate',
} as const;
export const PAYROLL_FIELDS = {
  COMPENSATION_CYCLE: 'cycle',
  STATUS: 'status',
  START: 'start',
  END: 'end',
  WEEKLY_RATE_DATES: 'weeklyRateDates',
  ONE_OFF_RATE_DATES: 'oneOffRateDates',
  PAYSLIPS: 'Payslips',
  DELETED_AT: 'deletedAt',
  PAYSLIPS_FINALIZED: 'payslipsFinalized',
  PAYSLIPS_CREATED: 'payslipsCreated',
} as const;
export const PAYSLIP_FIELDS = {
  PAYROLL_ID: 'payrollId',
  COMPENSATION_ID: 'compensationId',
  BASIC_HOURS: 'basicHours',
  OVERTIME_HOURS: 'overtimeHours',
  SPECIAL_WEEKLY_HOURS: 'specialWeeklyHours',
  ONE_OFF_HOURS: 'oneoffHours',
  SCHEDULED_HOURS: 'scheduledHours',
  HOURS_COST: 'hoursCost',
  GROSS_PAY: 'grossPay',
  NET_PAY: 'netPay',
  FINALIZED_AT: 'finalizedAt',
  COMPUTED_AT: 'computedAt',
  DELETED_AT: 'deletedAt',
  COMPENSATION: 'Compensation',
  PAYSLIP_CPF: 'PayslipCpf',
  PAYSLIP_ITEMS: 'PayslipItems',
  PDF_LINK: 'pdfLink',
  USER: 'User',
} as const;
export const PAYSLIP_CPF_FIELDS = {
  PAYSLIP_ID: 'payslipId',
  EMPLOYEE_CONTRIBUTION: 'employeeContribution',
  EMPLOYER_CONTRIBUTION: 'employerContribution',
  SKILLS_DEV_LEVY: 'skillsDevLevy',
  STATUTORY_DONATION: 'statutoryDonation',
  FOREIGN_WORKER_LEVY: 'foreignWorkerLevy',
} as const;
export const PAYSLIP_ITEM_FIELDS = {
  PAYSLIP_ID: 'payslipId',
  COMPULSORY_SAVINGS: 'compulsorySavingsApplicable',
  AMOUNT: 'amount',
  NAME: 'name',
} as const;

// The names of payslip lines. CPF is Singapore's compulsory savings scheme. No savings are due on the NonCpf lines.
export const PayslipItemEarnings = {
  ALLOWANCE: 'Allowance',
  BONUS: 'Bonus',
  CASH_INCENTIVE: 'Cash Incentive',
  COMMISION: 'Commision',
} as const;
export const PayslipItemNonCpfEarnings = {CLAIMS: 'Claims'} as const;
export const PayslipItemDeductions = {ADVANCED_LOAN: 'Advanced Loan', NO_PAY_LEAVE: 'No-pay Leave'} as const;
export const PayslipItemNonCpfDeductions = {DEDUCTION: 'Deduction'} as const;
export const PayslipItemName = {PAYSLIP_ITEM_EARNINGS: 'EARNINGS', PAYSLIP_ITEM_DEDUCTION: 'DEDUCTION'} as const;

export const PayrunPeriods = named('ADHOC', 'WHOLE_MONTH');
export type PayrunPeriod = ValueOf<typeof PayrunPeriods>;
export const PayrunPeriodLabels: Record<PayrunPeriod, string> = {ADHOC: 'Adhoc', WHOLE_MONTH: 'Whole Month'};
export const PayrunStatuses = named('GENERATING', 'PENDING', 'PUBLISHED');
export const PaymentStatuses = named('PENDING', 'SCHEDULED_PUBLISH', 'PUBLISHED');

/** One payment of wages to the staff. */
export interface Payrun {
  /** 1 to 12. The year is the one that the payslips were asked for. */
  month: number;
  periodType: PayrunPeriod;
  /** The first and the last moment of the hours that it pays. */
  timesheetStart?: IsoTime;
  timesheetEnd?: IsoTime;
  publishedAt?: IsoTime;
}
/** The signed-in user's payslip of one pay run. */
export interface PayrunParticipant {
  payslipUrl: string;
  Payrun: Payrun;
}

export const payrollPayrunSchemaKey = 'Payrun';
export const payrollPayrunParticipantSchemaKey = 'PayrunParticipant';
export const payrollPayrunSchema = entity(payrollPayrunSchemaKey);
export const payrollPayrunParticipantSchema = entity(payrollPayrunParticipantSchemaKey);
