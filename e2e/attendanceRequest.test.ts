import {press, tap} from './controls';
import {openWorld} from './world';

const world = openWorld();

test('an employee with a wrong clock-in asks for other times, and the request arrives once though its answer is lost', async () => {
  const page = await world.open();
  await world.signIn(page, 9);
  const asked: string[] = [];
  page.on('request', request => {
    if (request.url().includes('/edit-attendance-requests')) asked.push(request.method());
  });
  await tap(page, 'Send Edit Attendance Request');
  await page.getByLabel('IN -').click();
  await page.getByRole('combobox').last().selectOption('07');
  await press(page, 'OK');
  await page.getByLabel('Remarks').fill('The queue was long');
  // the request arrives, but its answer is lost
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/edit-attendance-requests', drop: 'after'});
  await tap(page, 'Submit Request');
  await page.getByLabel('Remarks').waitFor({state: 'detached'});
  await page.getByText(/:07$/).waitFor();
  expect(asked).toEqual(['POST', 'GET']);
});
