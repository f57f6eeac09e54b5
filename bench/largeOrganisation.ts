import moment from 'moment-timezone';
import type {Demo} from '../service/demo';
import {newRecipient} from '../service/demo/announcements';
import {addClockRecord, addClockRequest, addShift, addSlot, recordOf} from '../service/demo/attendance';
import {newSection} from '../service/demo/organisations';
import {KOPI, ORCHARD} from '../service/demo/people';
import {addPerson, employ, joinSection} from '../service/demo/staff';
import {add} from '../service/demo/table';

const STAFF = 1000;
const OUTLETS = 52;
/** So many of the staff work in the outlet that the manager looks at. */
const STAFF_OF_ORCHARD = 150;
/** In the present week. */
const SHIFTS = 400;
const SEATS = 5;
const REQUESTS = 90;
/** One a week for five years. */
const ANNOUNCEMENTS = 260;
const UNREAD = 5;

const firstNames = ['Aida', 'Ben', 'Chloe', 'Devi', 'Ethan', 'Farah', 'Gopal', 'Hazel', 'Imran', 'Joyce'];
const lastNames = ['Tan', 'Lim', 'Kumar', 'Ibrahim', 'Ng', 'Fernandez', 'Wong'];

/** Makes the demo organisation a large one, with a manager who is in charge of all its outlets. */
export const growOrganisation = (demo: Demo) => {
  const today = demo.time().tz('Asia/Singapore').startOf('day');
  const monday = today.clone().startOf('isoWeek');
  const manager = 'u2';

  const outlets = Array.from({length: OUTLETS}, (_value, index) => {
    const outlet = newSection(`shop-${index}`, KOPI, `Shop ${index}`, `S${index}`, 'SCHEDULE');
    joinSection(demo, KOPI, outlet.id, manager);
    return add(demo.sections, outlet);
  });
  const orchard = demo.sections.get(ORCHARD) ?? outlets[0]!;
  const staff = Array.from({length: STAFF}, (_value, index) => {
    const section = index < STAFF_OF_ORCHARD ? orchard : outlets[index % OUTLETS]!;
    const uid = `staff-${index}`;
    const [firstName, lastName] = [firstNames[index % 10], lastNames[index % 7]];
    addPerson(demo, {uid, firstName, lastName, phoneNumber: `+6582${index + 100000}`, completedSignUp: true});
    employ(demo, KOPI, uid, {sectionIds: [section.id], roleIds: ['barista']});
    return {uid, section};
  });

  for (let index = 0; index < SHIFTS; index++) {
    const section = index % 8 ? outlets[index % OUTLETS]! : orchard;
    const members = staff.filter(person => person.section === section);
    const start = monday
      .clone()
      .add(index % 7, 'days')
      .hour(9);
    const [timeStart, timeEnd] = [start.toISOString(), start.clone().add(8, 'hours').toISOString()];
    const work = {key: `work-${index}`, userId: null, roleId: 'barista', timeStart, timeEnd};
    const {shiftId} = addShift(demo, section, 'Asia/Singapore', work);
    for (let seat = 0; seat < SEATS; seat++) {
      const {uid} = members[(index * SEATS + seat) % members.length]!;
      const slot = addSlot(demo, demo.shifts.get(shiftId)!, {roleId: 'barista', userId: uid});
      if (!start.isBefore(today)) continue;
      const clocked = {createdBy: uid, sectionId: section.id, shiftSlotId: slot.id};
      const clockIn = addClockRecord(demo, {...clocked, recordType: 'CLOCK_IN', time: timeStart});
      const clockOut = addClockRecord(demo, {...clocked, recordType: 'CLOCK_OUT', time: timeEnd});
      Object.assign(recordOf(demo, slot), {clockInId: clockIn.id, clockOutId: clockOut.id});
    }
  }

  for (const [index, {uid: userId, section}] of staff.slice(0, REQUESTS).entries()) {
    const time = today
      .clone()
      .subtract(1 + (index % 9), 'days')
      .hour(12)
      .toISOString();
    const clocked = {time, createdBy: userId, sectionId: section.id, clockRequestId: `clock-request-${index}`};
    addClockRequest(demo, {
      id: clocked.clockRequestId,
      organisationId: KOPI,
      sectionId: section.id,
      requesterId: userId,
      clockInId: addClockRecord(demo, {...clocked, recordType: 'CLOCK_IN'}).id,
      createdAt: time,
    });
    const date = monday
      .clone()
      .add(index % 7, 'days')
      .format('YYYY-MM-DD');
    const leave = {organisationId: KOPI, userId, typeId: 'annual'};
    add(demo.leaveDays, {...leave, date, dayType: 'FULLDAY', hours: 8, applicationId: null});
    const wanted = moment(date).add(3, 'weeks').format('YYYY-MM-DD');
    add(demo.leaveApplications, {
      ...leave,
      startDate: wanted,
      endDate: wanted,
      dayTypeBreakdowns: [{date: wanted, dayType: 'FULLDAY'}],
      hoursPerDay: 8,
      reason: null,
      attachmentLink: null,
      status: 'PENDING',
      currentApprovalStage: 1,
      dayOffAdjustmentBalanceId: null,
      createdAt: time,
    });
  }

  for (let week = 0; week < ANNOUNCEMENTS; week++) {
    const createdAt = today.clone().subtract(week, 'weeks').toISOString();
    const {id} = add(demo.announcements, {
      id: `news-${week}`,
      organisationId: KOPI,
      message: `The news of ${week} weeks ago`,
      isCompulsory: false,
      createdBy: 'u1',
      createdAt,
    });
    add(demo.announcementRecipients, newRecipient(id, manager, week < UNREAD ? null : createdAt));
    for (const {uid} of staff) add(demo.announcementRecipients, newRecipient(id, uid, createdAt));
  }
};
