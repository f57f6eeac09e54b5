/*
 * Lists the caller's payslips for one year in two shapes, one entry per paid month or an object
 * keyed by month. Both take their months from paidMonths and their links from payslipUrl, which
 * makes a PDF on first demand and keeps it in state.files. Asking again therefore gives the same
 * file and token.
 */
import moment from 'moment-timezone';
import {randomUUID} from 'node:crypto';
import type {PayrunParticipant} from '@/model/payroll';
import type {OwnPaymentsReply} from '@/store/claims/payslipsApi';
import {downloadLink} from '../fileStore';
import {pdf} from '../pdf';
import {findRow, type Call, type Resource} from '../resource';

/** The link of one of the caller's payslips, which is made when it is asked for first. */
const payslipUrl = ({state, origin, userId, organisationId}: Call, title: string) => {
  // Organisation, user and title together identify the file, so equal titles of different people
  // do not collide.
  const name = `payslips/${organisationId}/${userId}/${title}.pdf`;
  // The stored file is reused because a new token would change the link.
  const file = state.files.get(name) ?? {
    content: new TextEncoder().encode(pdf([title])),
    contentType: 'application/pdf',
    token: randomUUID(),
  };
  state.files.set(name, file);
  return downloadLink(origin, 'payslips', name, file.token);
};

/** The paid months of the year that is asked for. Everybody has worked here for one year. */
const paidMonths = (call: Call) => {
  // Months begin and end in the time zone of the organisation, not in that of the server.
  const {timezone} = findRow(call, call.demo.organisations, call.organisationId).detail;
  const now = call.demo.time().tz(timezone);
  // Keeps the twelve months before the current one. In June 2024 these are June 2023 to May 2024,
  // so asking for 2023 gives June to December. The current month is left out.
  return Array.from({length: 12}, (_, month) => moment.tz({year: Number(call.query.year), month}, timezone)).filter(
    month => month.isBefore(now, 'month') && month.isAfter(now.clone().subtract(13, 'months'), 'month'),
  );
};
/**
 * Ten hours into the last day of the month. The clone keeps the month itself unchanged for its
 * other uses.
 */
const payday = (month: moment.Moment) => month.clone().endOf('month').startOf('day').add(10, 'hours').toISOString();

/** The caller's payslips of one year. */
export const payslips: Resource = {
  'GET /payruns/own': call =>
    paidMonths(call).map((month): PayrunParticipant => ({
      payslipUrl: payslipUrl(call, `Payslip ${month.format('MMMM YYYY')}`),
      Payrun: {
        month: month.month() + 1,
        periodType: 'WHOLE_MONTH',
        timesheetStart: month.toISOString(),
        timesheetEnd: month.clone().endOf('month').toISOString(),
        publishedAt: payday(month),
      },
    })),
  'GET /payments/own': (call): OwnPaymentsReply =>
    Object.fromEntries(
      paidMonths(call).map(month => {
        const title = `Payslip ${month.format('MMMM YYYY')}`;
        // Each part has a payslip of its own, titled for example "Payslip May 2024 advance".
        const payment = (part: string, day: string) => ({
          payslipUrl: payslipUrl(call, `${title} ${part}`),
          Payment: {payslipPaymentDate: day, publishAt: day},
        });
        // A month has one payslip for the whole and two for its payments, the advance on the 15th
        // and the balance on payday.
        const business = {
          businessEntityName: findRow(call, call.demo.organisations, call.organisationId).profile.name,
          MonthlyPayslips: {payslipUrl: payslipUrl(call, title)},
          PaymentPayslips: [
            payment('advance', month.clone().date(15).toISOString()),
            payment('balance', payday(month)),
          ],
        };
        // Months count from zero in moment, so one is added and May is found under 5.
        return [month.month() + 1, {main: business}];
      }),
    ),
};
