/*
 * Lets managers ask staff for shifts, read the notes of a week and export schedules as PDF or CSV.
 * Requests are made by ask, which keeps at most one for each shift, user and type. Both kinds of
 * export take their rows from linesOf and hand the finished file to publishFile, whose result is
 * the reply.
 */
import moment from 'moment-timezone';
import type {RequestType} from '../../src/model/shiftRequest';
import {detailOf, localDate} from '../attendance';
import type {ShiftRequest, Week} from '../demo/attendance';
import {ORCHARD} from '../demo/people';
import {placeOf} from '../demo/staff';
import {add, where} from '../demo/table';
import {pdf} from '../pdf';
import {findRow, forManagers, publishFile, Refusal, type Call, type Resource} from '../resource';

/**
 * The result is a list so that flatMap can drop the cases where nothing was added: it holds the
 * new request, or nothing when the same one exists.
 */
const ask = ({demo, organisationId}: Call, shiftId: string, userId: string, type: RequestType): ShiftRequest[] => {
  const sectionId = demo.shifts.get(shiftId)?.sectionId ?? '';
  if (where(demo.shiftRequests, {shiftId, userId, type}).length) return [];
  return [
    add(demo.shiftRequests, {organisationId, sectionId, shiftId, userId, type, availability: 'UNRESPONDED' as const}),
  ];
};

/** A line for each seat of the weeks, in the order of their start. */
const linesOf = ({demo, organisationId}: Call, weeks: readonly Week[]) => {
  // Stored times are turned into the organisation's time zone: 01:00 UTC prints as 09:00 where the
  // clocks are eight hours ahead. The order of the five columns must match the header of the CSV
  // file.
  const {timezone} = detailOf(demo, organisationId);
  return weeks
    .flatMap(({id}) => where(demo.shifts, {weekId: id}))
    .flatMap(({id}) => where(demo.shiftSlots, {shiftId: id}))
    .sort((one, other) => one.timeStart.localeCompare(other.timeStart))
    .map(({timeStart, timeEnd, sectionId, roleId, userId}) => {
      const [start, end] = [timeStart, timeEnd].map(time => moment.tz(time, timezone));
      const person = demo.people.get(userId ?? '')?.profile;
      return [
        start?.format('ddd DD MMM'),
        `${start?.format('HH:mm')} - ${end?.format('HH:mm')}`,
        demo.sections.get(sectionId)?.name,
        demo.roles.get(roleId)?.name,
        person ? `${person.firstName} ${person.lastName}` : 'Open',
      ];
    });
};
const page = (lines: readonly (readonly (string | undefined)[])[], title: string) =>
  pdf([title, '', ...lines.map(line => line.join('   '))], {width: 842, height: 595, size: 12});
/**
 * The demo's time in milliseconds sets one export apart from the next; the caller adds the
 * extension.
 */
const nameOf = (call: Call) => `schedules/${call.organisationId}/${call.demo.time().valueOf()}`;
const publishPage = (call: Call, weeks: readonly Week[]) =>
  publishFile(
    call,
    `${nameOf(call)}.pdf`,
    page(linesOf(call, weeks), `Schedule from ${weeks[0]?.start}`),
    'application/pdf',
  );
const chosen = (call: Call) => findRow(call, call.demo.weeks, String(call.body.weekId));

/** What managers do with a week beside its shifts. */
export const weekPlanning: Resource = {
  'POST /requests/bulkCreate': forManagers(call => {
    const {demo, organisationId} = call;
    const {id: weekId, sectionId, status} = chosen(call);
    // Part-timers can be asked in bulk only while the week is unpublished.
    if (status === 'published') throw new Refusal(400, 'The week has been published');
    const partTimers = where(demo.sectionUsers, {sectionId})
      .map(({userId}) => userId)
      .filter(userId => placeOf(demo, organisationId, userId)?.contractType === 'parttime');
    // Two shifts and three part-timers give six requests. A second call gives an empty list, since
    // the reply holds only what was added.
    return where(demo.shifts, {weekId}).flatMap(({id}) =>
      partTimers.flatMap(userId => ask(call, id, userId, 'normal')),
    );
  }),
  'POST /requests': forManagers(call => {
    const {shiftId, userId, type} = call.body as unknown as Pick<ShiftRequest, 'shiftId' | 'userId' | 'type'>;
    // The shift is looked up first because ask itself would go on without one, storing an empty
    // section.
    findRow(call, call.demo.shifts, shiftId);
    // Asking twice answers with the request that is already there.
    return ask(call, shiftId, userId, type)[0] ?? where(call.demo.shiftRequests, {shiftId, userId, type})[0];
  }),
  'GET /requests/:id': forManagers(call =>
    where(call.demo.shiftRequests, {shiftId: findRow(call, call.demo.shifts).id}),
  ),
  /** A note on the Wednesday of this week. */
  'GET /v2/notes': forManagers(({demo, organisationId, query}) => {
    const {from = '', to = '', sectionId} = query;
    const today = localDate(demo, organisationId, demo.time().toISOString());
    // ISO weeks run from Monday to Sunday, so on Sunday 2024-03-10 this gives 2024-03-06. Working
    // in UTC keeps the server's own time zone from moving the date.
    const date = moment.utc(today).isoWeekday(3).format('YYYY-MM-DD');
    // Dates compare as text. Without an end the default is the empty string, which no date
    // precedes, so there is no note.
    const isAsked = sectionId === ORCHARD && from <= date && date <= to;
    const description = 'The new beans arrive before noon. Please keep the back door free.';
    return isAsked ? [{id: 'delivery', date, title: 'Coffee delivery', description}] : [];
  }),
  'POST /schedule/pdf': forManagers(call => publishPage(call, [chosen(call)])),
  'POST /schedule/multi-outlet-pdf': forManagers(call => {
    const {demo, organisationId, body} = call;
    // All these weeks share one start, so the title can take it from the first of them.
    return publishPage(call, where(demo.weeks, {organisationId, start: String(body.start)}));
  }),
  'POST /schedule/csv': forManagers(call => {
    const lines = linesOf(call, [chosen(call)]).map(line => line.join(','));
    return publishFile(call, `${nameOf(call)}.csv`, ['Day,Hours,Section,Role,Staff', ...lines].join('\n'));
  }),
};
