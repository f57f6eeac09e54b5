import type {Contact} from '@/platform/contacts';
import type {NewUser} from './usersApi';

/** Somebody from the phone's contact book, with the one number that counts. */
export interface PickedContact {
  /** That of the contact book. */
  id: string;
  firstName: string;
  lastName: string;
  phoneNumber: string;
}
/** What a manager says of them before they join the staff. */
export type NewStaff = PickedContact & NewUser;

export const contactName = ({firstName, lastName}: Pick<Contact, 'firstName' | 'lastName'>) =>
  `${firstName} ${lastName}`.trim();

/** Numbers go out without blanks; nothing else in them is changed. */
export const withoutBlanks = (phoneNumber: string) => phoneNumber.replace(/\s/g, '');

/** Whether what was typed in the search may be the number of somebody whom the contact book lacks. */
export const mightBePhoneNumber = (text: string) => /^\+?\d+$/.test(text.trim()) && Number(text) > 1;
