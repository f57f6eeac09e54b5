import {holdCalls, press, tap} from './controls';
import {openWorld} from './world';

const world = openWorld();

const begin = async (person: number, phone?: Parameters<typeof world.open>[0]) => {
  const page = await world.open(phone);
  const sent: string[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith('/cico')) sent.push(request.postDataJSON().type);
  });
  await world.signIn(page, person);
  return {page, sent};
};
const refuse = (answer: object) => world.tell('POST', '/demo/answer', {method: 'POST', path: '/cico', ...answer});

test('an employee clocks in, takes a break, comes back and clocks out; after a reload the day is still there', async () => {
  const {page, sent} = await begin(4);
  await tap(page, 'Clock In');
  await page.getByText('Checked in to').waitFor();
  await tap(page, 'Back to Daily');
  await tap(page, 'Start Break');
  await page.getByText('See you in 30 mins').waitFor();
  await tap(page, "Let's go");
  await page.waitForTimeout(1000); // break taps that follow at once count as one
  await tap(page, 'Stop Break');
  await tap(page, 'Back to Work!');
  await tap(page, 'Clock Out');
  await page.getByText('Shift not over yet!').waitFor();
  await refuse({delay: 500, times: 1});
  await page.getByText('Confirm', {exact: true}).dblclick(); // the second click must not reach the card behind the question
  expect(await page.getByRole('heading', {name: 'Edit Attendance Request'}).count()).toBe(0);
  await page.getByText('Checked out!').waitFor();
  expect(sent).toEqual(['CLOCK_IN', 'START_BREAK', 'END_BREAK', 'CLOCK_OUT']);

  const flows = (await world.sent()).events
    .filter(({event}) => event === 'Clock Attempted')
    .map(({properties}) => (properties?.data as {prevTrackings: object[]}).prevTrackings);
  expect(flows[0]).toMatchObject([{name: 'Clock button pressed', functionTriggerName: 'ConnectedClockCard'}]);

  await page.reload();
  await page.getByText('Send Work More Request').waitFor();
});

test('a compulsory announcement comes before the clock-in; closing it starts nothing', async () => {
  const {page, sent} = await begin(5);
  await world.settled(page);
  await tap(page, 'Clock In');
  await page.getByText('I acknowledge').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('I acknowledge').waitFor({state: 'detached'});
  expect(sent).toEqual([]);
  await tap(page, 'Clock In');
  await tap(page, 'I acknowledge');
  await page.getByText('Checked in to').waitFor();
});

test('a phone whose clock is ten minutes behind lets people clock in as soon as the service does', async () => {
  const {page} = await begin(3, {now: '2026-12-02T03:50:00Z'});
  await tap(page, 'DAILY');
  await page.getByText('Clock In', {exact: true}).first().click();
  await page.getByText('Checked in to').waitFor();
});

test('a shift over midnight is clocked like any other', async () => {
  const {page} = await begin(8);
  await page.getByText('(+1)').first().waitFor();
  await tap(page, 'Clock In');
  await page.getByText('Checked in to').waitFor();
});

test('an employee who stays longer asks for it: the clock-out becomes a work-more request', async () => {
  const {page, sent} = await begin(9);
  await refuse({status: 409, times: 1});
  await tap(page, 'Clock Out');
  await page.getByPlaceholder('(Optional) Enter reason for working more').fill('Stocktaking');
  await tap(page, 'Submit');
  // the service refuses the first attempt with a clash: the app asks again, and sends the proof once more
  await page.getByText('Work more for this shift?').waitFor();
  await tap(page, 'Submit');
  await page.getByText('Your Work More Request has been submitted!').waitFor();
  expect(sent).toEqual(['WORK_MORE', 'WORK_MORE']);
});

test('an employee without a scheduled shift clocks in at an outlet of theirs, and out again', async () => {
  const {page, sent} = await begin(10);
  // the second half of a double tap must not choose an outlet
  await page.getByText('Send Unscheduled Shift Request').dblclick();
  await tap(page, 'Other Sections');
  await tap(page, 'Orchard');
  await page.getByText('Checked in to').waitFor();
  await tap(page, 'Back to Daily');
  await tap(page, 'Clock Out');
  await tap(page, 'Confirm');
  await page.getByText('Checked out!').waitFor();
  expect(sent).toEqual(['CLOCK_IN_REQUEST', 'CLOCK_OUT_REQUEST']);
});

test('after a refusal the button works again at once, and a double tap sends one call', async () => {
  const {page, sent} = await begin(4);
  const message = 'Ask your manager';
  await refuse({status: 400, body: {statusCode: 400, message}, delay: 300, times: 1});
  const button = page.getByText('Clock In', {exact: true});
  await button.dblclick();
  await page.getByText('Whoops!').waitFor();
  await press(page, 'OK');
  await refuse({status: 429, times: 1});
  await button.click();
  await button.click();
  await page.getByText('Checked in to').waitFor();
  expect(sent).toHaveLength(3);
});

test('a clock-in goes on while the user looks at another tab, and can’t be sent again meanwhile', async () => {
  const {page, sent} = await begin(4);
  const answer = await holdCalls(page, '**/cico');
  await tap(page, 'Clock In');
  await tap(page, 'SCHEDULE');
  await tap(page, 'DAILY');
  await page.waitForTimeout(300);
  await page.getByText('Clock In', {exact: true}).click({force: true});
  answer();
  await page.getByText('Checked in to').waitFor();
  expect(sent).toEqual(['CLOCK_IN']);
});

test('when the answer to a clock-in is lost, the day shows what the service has', async () => {
  const {page, sent} = await begin(4);
  await refuse({drop: 'after', times: 1});
  await tap(page, 'Clock In');
  await page.getByText('Whoops!').waitFor();
  await press(page, 'OK');
  await page.getByText('Clock Out', {exact: true}).waitFor();
  expect(sent).toEqual(['CLOCK_IN']);
});
