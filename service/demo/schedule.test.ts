/*
 * Starts the service at three moments around a change of day and week, and checks that the demo's
 * shifts are still listed and their weeks published. Each case has its own service, which the hook
 * stops even when the case fails.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
afterEach(() => service.stop());

// in Singapore: Sunday before midnight, Monday after it, Wednesday at noon
test.each(['2026-12-20T15:58:00Z', '2026-12-20T16:02:00Z', '2026-12-23T04:00:00Z'])(
  'the demo staff have their shifts of the day in published weeks at %s',
  async now => {
    service = await startTestService(now);
    const slotsOf = async (uid: string) =>
      (await service.as(uid)('GET', '/own-clockable-shift-slots')).body as {id: string; Shift: {Week: object}}[];
    const listed = await Promise.all(['u3', 'u4', 'u5', 'u8', 'u9'].map(slotsOf));
    expect(listed.map(slots => slots.map(({id}) => id))).toEqual([
      ['slot-u3', 'slot-u3-later'],
      ['slot-u4'],
      ['slot-u5'],
      ['slot-u8'],
      ['slot-u9'],
    ]);
    for (const {Shift} of listed.flat()) expect(Shift.Week).toMatchObject({status: 'published'});
    const workMore = {type: 'WORK_MORE', shiftSlotId: 'slot-u9'};
    // The shift of u9 ended 20 minutes before `now` without a clock-out, so more work can still be
    // asked for, and the slot must stay listed afterwards.
    expect((await service.as('u9')('POST', '/cico', workMore)).status).toBe(200);
    expect(await slotsOf('u9')).toHaveLength(1);
  },
);
