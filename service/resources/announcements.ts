/*
 * Sends announcements to chosen staff and keeps track of who has read and acknowledged them. An
 * announcement and its recipients are separate tables joined by announcementId: creation writes
 * one recipient row per person, the later calls read or update those rows, and deletion removes
 * both. What somebody may see also follows from the recipient rows, unless the caller is a
 * manager.
 */
import {localDate} from '../attendanceReplies';
import type {DemoRow} from '../demo';
import {newRecipient} from '../demo/announcements';
import type {OrgUser} from '../demo/staff';
import {add, removeWhere, where} from '../demo/table';
import {publishFile} from '../fileStore';
import {
  findOwn,
  findRow,
  forManagers,
  found,
  isManager,
  ofOrganisation,
  Refusal,
  type Call,
  type Resource,
} from '../resource';

type Announcement = DemoRow<'announcements'>;
/**
 * The sections and the contract type only choose the recipients; the other fields are what gets
 * stored.
 */
type Creation = Pick<Announcement, 'message' | 'attachmentLinks' | 'isCompulsory'> & {
  sectionIds: string[];
  contractType?: OrgUser['contractType'];
};

const recipientsOf = ({demo}: Pick<Call, 'demo'>, announcementId: string) =>
  where(demo.announcementRecipients, {announcementId});
const reply = (call: Pick<Call, 'demo'>, announcement: Announcement) => ({
  ...announcement,
  AnnouncementRecipients: recipientsOf(call, announcement.id),
});
/** Managers see all announcements, everybody else those that they receive. */
const isVisible = (call: Call, {id}: Announcement) =>
  isManager(call) || recipientsOf(call, id).some(({userId}) => userId === call.userId);

export const announcements: Resource = {
  'GET /v2/announcement': call => {
    // Days are compared as text, and '9999' sorts after a day such as 2024-03-06, so a query
    // without an end has no upper bound.
    const {start = '', end = '9999'} = call.query;
    const listed = ofOrganisation(call, call.demo.announcements).filter(({createdAt}) => {
      // The day is the organisation's local one, and both bounds are included: the same start and
      // end select a single day.
      const date = localDate(call.demo, call.organisationId, createdAt);
      return start <= date && date <= end;
    });
    // in one pass: a large organisation has hundreds of thousands
    const recipients = new Map(listed.map(({id}) => [id, [] as DemoRow<'announcementRecipients'>[]]));
    // Rows of announcements that the filter has left out find no list in the map and are skipped.
    for (const row of call.demo.announcementRecipients.values()) recipients.get(row.announcementId)?.push(row);
    return listed.flatMap(announcement => {
      const AnnouncementRecipients = recipients.get(announcement.id) ?? [];
      // An empty list makes flatMap drop the announcement for a caller who is neither a manager
      // nor a recipient.
      if (!isManager(call) && !AnnouncementRecipients.some(({userId}) => userId === call.userId)) return [];
      const acknowledged = AnnouncementRecipients.filter(({acknowledgedAt}) => acknowledgedAt).length;
      const count = {announcementId: announcement.id, acknowledged, total: AnnouncementRecipients.length};
      return {announcement: {...announcement, AnnouncementRecipients}, count};
    });
  },
  'GET /announcement/:id': call => {
    const announcement = findRow(call, call.demo.announcements);
    // For somebody who may not see it, found receives false instead of the row, which the caller
    // gets as a 404.
    return reply(call, found(isVisible(call, announcement) && announcement));
  },
  'POST /announcement': forManagers((call: Call<Creation>) => {
    const {demo, organisationId, userId: createdBy, body} = call;
    const {sectionIds, contractType, ...content} = body;
    const createdAt = demo.time().toISOString();
    // Has to come before the recipients, whose rows carry the new id.
    const announcement = add(demo.announcements, {...content, organisationId, createdBy, createdAt});
    const links = ofOrganisation(call, demo.sectionUsers).filter(({sectionId}) => sectionIds.includes(sectionId));
    // As a set, so that a person who belongs to two of the chosen sections still gets one row from
    // the loop below.
    const members = new Set(links.map(({userId}) => userId));
    for (const {userId, ...place} of ofOrganisation(call, demo.orgUsers)) {
      // Without a contract type all members of the sections are meant.
      const isMeant = members.has(userId) && (!contractType || place.contractType === contractType);
      if (isMeant && place.status !== 'INACTIVE') {
        add(demo.announcementRecipients, newRecipient(announcement.id, userId));
      }
    }
    // the author has acknowledged it by writing it
    add(demo.announcementRecipients, newRecipient(announcement.id, createdBy, createdAt));
    return reply(call, announcement);
  }),
  'DELETE /announcement/:id': forManagers(call => {
    const {id} = findRow(call, call.demo.announcements);
    // Recipient rows refer to the announcement by id and would be left behind without it.
    removeWhere(call.demo.announcementRecipients, {announcementId: id});
    call.demo.announcements.delete(id);
  }),
  'POST /announcement/:id/export': call => {
    if (call.accessLevel === 'employee') throw new Refusal(403, 'Employees can not do this');
    const {id} = findRow(call, call.demo.announcements);
    const lines = recipientsOf(call, id).map(({userId, acknowledgedAt}) => {
      const {firstName, lastName} = call.demo.people.get(userId)?.profile ?? {};
      // The line of somebody who has not acknowledged ends right after the comma.
      return `${firstName} ${lastName},${acknowledgedAt ?? ''}`;
    });
    // The caller gets a link to the file and fetches the CSV from there.
    return publishFile(call, `announcements/${id}.csv`, ['Name,Acknowledged', ...lines].join('\n'));
  },

  /** Notes that the caller has read an announcement or, when asked to, has acknowledged it. */
  'PATCH /recipient/:id': (call: Call<{acknowledge?: boolean}>) => {
    const row = findOwn(call, call.demo.announcementRecipients);
    row.isRead = true;
    // Only the first acknowledgement sets the time; repeating it leaves that time as it was.
    // Without the flag the row merely counts as read.
    if (call.body.acknowledge) row.acknowledgedAt ??= call.demo.time().toISOString();
    return row;
  },
};
