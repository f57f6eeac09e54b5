import {api} from '@/core/api';
import type {PayrunParticipant} from '@/model/payroll';

/** The employee's payslips of one month from one employing business. */
export interface BusinessEntityPayslips {
  businessEntityName: string;
  /** All payments of the month in one payslip. */
  MonthlyPayslips?: {payslipUrl?: string} | null;
  PaymentPayslips?: readonly PaymentPayslip[] | null;
}
export interface PaymentPayslip {
  payslipUrl?: string;
  Payment: {payslipPaymentDate?: string; publishAt?: string};
}
/** The payslips by month ("1" to "12"), and within a month by business. */
export type OwnPaymentsReply = Readonly<Record<string, Readonly<Record<string, BusinessEntityPayslips>>>>;

const listOwnOf =
  <Reply>(path: string) =>
  async ({year}: {year: number | string}) =>
    (await api.get<Reply>(`/${path}/own?year=${year}`)).data;

export const payrunsApi = {listOwn: listOwnOf<readonly PayrunParticipant[]>('payruns')};
export const paymentsApi = {listOwn: listOwnOf<OwnPaymentsReply>('payments')};
