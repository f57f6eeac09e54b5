import {pauseAfterFailure} from './retry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** How many seconds a load waits that fails at present. */
const waitOut = async () => {
  const before = Date.now();
  let isOver = false;
  void pauseAfterFailure().then(() => (isOver = true));
  while (!isOver) await jest.advanceTimersByTimeAsync(1000);
  return (Date.now() - before) / 1000;
};

test('a load that goes on failing is repeated soon, then less often; the next trouble begins anew', async () => {
  const waits = [];
  for (let attempt = 0; attempt < 8; attempt++) waits.push(await waitOut());
  expect(waits).toEqual([2, 2, 4, 8, 16, 32, 64, 64]);
  await jest.advanceTimersByTimeAsync(40_000);
  expect(await waitOut()).toBe(2);
});
