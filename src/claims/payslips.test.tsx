import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {makeMomentTzConstructor} from '@/core/dates';
import type {Payrun, PayrunParticipant} from '@/model/payroll';
import {fetchOwnPayruns} from '@/store/claims/actions';
import {sltPayslipSections} from '@/store/claims/payrollSelectors';
import {getPayslipFileNameFromUrl} from '@/store/claims/payslipFileName';
import type {OwnPaymentsReply} from '@/store/claims/payslipsApi';
import {showOrgDetails} from '@/store/profile/actions';
import {configureStore, type Store} from '@/store/store';
import {startWire, until} from '@/testing/wire';
import {MyPayslip} from './screens/MyPayslip';

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
beforeEach(async () => {
  wire = await startWire();
  ({store} = configureStore());
});
afterEach(() => wire.stop());

const payslip = (payslipUrl: string, Payrun: Partial<Payrun>): PayrunParticipant => ({
  payslipUrl,
  Payrun: {month: 3, periodType: 'WHOLE_MONTH', ...Payrun},
});
const thisYear = makeMomentTzConstructor('Asia/Singapore')().year();
const payruns = (year: number) => `GET /payruns/own?year=${year}`;
const open = () =>
  render(
    <Provider store={store}>
      <MyPayslip />
    </Provider>,
  );

test('the newest month comes first, and within it the payslips that are not published yet', () => {
  const list = [
    payslip('second', {publishedAt: '2024-03-02T18:00:00Z', timesheetStart: '2024-02-01'}),
    payslip('twentieth', {publishedAt: '2024-03-20T02:00:00Z', periodType: 'ADHOC'}),
    payslip('soon', {timesheetStart: '2024-02-29T16:00:00Z', timesheetEnd: '2024-03-31T15:59:59Z'}),
    payslip('november', {month: 11}),
  ];
  store.dispatch(fetchOwnPayruns.success(list));
  const sections = sltPayslipSections(store.getState());
  expect(sections.map(({month, items}) => [month, items.map(({payslipUrl}) => payslipUrl)])).toEqual([
    ['November', ['november']],
    ['March', ['soon', 'twentieth', 'second']],
  ]);
  expect(sections[1]?.items).toMatchObject([
    {payPeriodType: 'Whole Month', timesheetPeriod: '01 Mar - 31 Mar', publishedDate: '-'},
    {payPeriodType: 'Adhoc', timesheetPeriod: '-', publishedDate: '2024-03-20'},
    {timesheetPeriod: '-', publishedDate: '2024-03-03'},
  ]);
});

test('a year that can’t be loaded shows no other year’s payslips, and can be tried again', async () => {
  wire.answers[payruns(thisYear)] = {body: [payslip('a.pdf', {})]};
  wire.answers[payruns(thisYear - 1)] = {status: 500, body: {message: 'Busy'}};
  open();
  await screen.findByText('March');
  fireEvent.press(screen.getByLabelText('Previous'));
  const retry = await screen.findByText('Try again');
  expect(screen.queryByText('March')).toBeNull();

  wire.answers[payruns(thisYear - 1)] = {body: []};
  fireEvent.press(retry);
  await screen.findByText(`Looks like there are no new payslips for ${thisYear - 1}`);
});

test('payments are listed by month and business, and a late answer for another year is dropped', async () => {
  store.dispatch(showOrgDetails.success({flags: {isCombinedBankFilesAndPayslipEnabled: true}}));
  const Payment = {payslipPaymentDate: '2024-03-15'};
  const reply: OwnPaymentsReply = {
    '12': {a: {businessEntityName: 'Nothing Ltd', MonthlyPayslips: null, PaymentPayslips: []}},
    '3': {
      a: {businessEntityName: 'Kopi Ltd', MonthlyPayslips: {payslipUrl: 'month.pdf'}},
      b: {businessEntityName: 'Tea Ltd', PaymentPayslips: [{payslipUrl: 'tea.pdf', Payment}]},
    },
  };
  let answerLate = () => {};
  const late = new Promise<void>(resolve => (answerLate = resolve));
  wire.answers[`GET /payments/own?year=${thisYear}`] = async () => {
    await late;
    return {body: {'7': {}}};
  };
  wire.answers[`GET /payments/own?year=${thisYear - 1}`] = {body: reply};
  open();
  await until(() => wire.calls.some(({path}) => path.startsWith('/payments')));
  fireEvent.press(screen.getByLabelText('Previous'));
  await screen.findByText('Kopi Ltd');
  answerLate();
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(screen.getAllByRole('heading').map(({props}) => props.children)).toEqual(['March', 'December']);
  expect(screen.queryByText('Nothing Ltd')).toBeNull();
  expect(screen.getAllByText('Monthly Overall')).toHaveLength(1);
  screen.getByText('2024-03-15 Payment');
  screen.getByText('Published: -');
});

test.each([
  ['https://files/Payslip%20May.pdf?v=2', 'Payslip May.pdf'],
  ['https://files/payslips%2F2024%2FMay.pdf', 'May.pdf'],
  ['https://files/May.pdf?signature=a/b', 'May.pdf'],
  ['https://files/5f2c', 'Payslip.pdf'],
  ['https://files/100%.pdf', 'Payslip.pdf'],
])('%s is saved as %s', (link, name) => expect(getPayslipFileNameFromUrl(link)).toBe(name));
