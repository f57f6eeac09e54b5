/*
 * Turns the slots of one or more weeks into a printable page or a table, stores it with
 * publishFile and answers with what that returns. linesOf does the shared work, going from weeks
 * to shifts to slots, and the routes differ in the weeks they choose and in the format. The notes
 * are made up on request from the demo's clock and are not stored.
 */
import moment from 'moment-timezone';
import type {Note} from '@/model/note';
import {detailOf, localDate} from '../attendanceReplies';
import type {StoredWeek} from '../demo/attendance';
import {ORCHARD} from '../demo/people';
import {where} from '../demo/table';
import {publishFile} from '../fileStore';
import {pdf} from '../pdf';
import {findRow, forManagers, type Call, type Resource} from '../resource';

/** The slots of the weeks as lines of text, in the order in which they start. */
const linesOf = ({demo, organisationId}: Call, weeks: readonly StoredWeek[]) => {
  const {timezone} = detailOf(demo, organisationId);
  return weeks
    .flatMap(({id}) => where(demo.shifts, {weekId: id}))
    .flatMap(({id}) => where(demo.shiftSlots, {shiftId: id}))
    .sort((one, other) => one.timeStart.localeCompare(other.timeStart))
    .map(({timeStart, timeEnd, sectionId, roleId, userId}) => {
      // Stored times are turned into the organisation's own time. In Singapore
      // 2024-03-20T03:55:00.000Z is printed as Wed 20 Mar, 11:55.
      const [start, end] = [timeStart, timeEnd].map(time => moment.tz(time, timezone));
      // A slot that nobody has taken has no userId, finds no person and is listed as Open.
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
const nameOf = (call: Call) => `schedules/${call.organisationId}/${call.demo.time().valueOf()}`;
/**
 * The title names the start of the first week only. That is enough for several sections, because
 * their weeks are chosen by one common start.
 */
const publishPage = (call: Call, weeks: readonly StoredWeek[]) =>
  publishFile(
    call,
    `${nameOf(call)}.pdf`,
    page(linesOf(call, weeks), `Schedule from ${weeks[0]?.start}`),
    'application/pdf',
  );
const chosen = (call: Call<{weekId: string}>) => findRow(call, call.demo.weeks, call.body.weekId);

/** The schedule of a week as a file, and the notes on its days. */
export const schedule: Resource = {
  /** There is one note, on the Wednesday of this week. */
  'GET /v2/notes': forManagers(({demo, organisationId, query}): Omit<Note, 'sectionId'>[] => {
    const {from = '', to = '', sectionId} = query;
    // The local day matters around midnight: 23:30 UTC on 5 March is already 6 March in Singapore.
    const today = localDate(demo, organisationId, demo.time().toISOString());
    // ISO weeks run from Monday to Sunday, so on Sunday 2024-03-10 this gives 2024-03-06, not the
    // Wednesday to come.
    const date = moment.utc(today).isoWeekday(3).format('YYYY-MM-DD');
    // Dates in this form sort as text in the order of time. Both ends of the range count.
    const isAsked = sectionId === ORCHARD && from <= date && date <= to;
    const description = 'The new beans arrive before noon. Please keep the back door free.';
    return isAsked ? [{id: 'delivery', date, title: 'Coffee delivery', description}] : [];
  }),
  'POST /schedule/pdf': forManagers((call: Call<{weekId: string}>) => publishPage(call, [chosen(call)])),
  'POST /schedule/multi-outlet-pdf': forManagers((call: Call<{start: string}>) => {
    const {demo, organisationId, body} = call;
    // Takes the weeks of all sections that begin on this day and sorts their slots into one list.
    return publishPage(call, where(demo.weeks, {organisationId, start: body.start}));
  }),
  'POST /schedule/csv': forManagers((call: Call<{weekId: string}>) => {
    const lines = linesOf(call, [chosen(call)]).map(line => line.join(','));
    // The header has to keep the order of the five values that linesOf returns.
    return publishFile(call, `${nameOf(call)}.csv`, ['Day,Hours,Section,Role,Staff', ...lines].join('\n'));
  }),
};
