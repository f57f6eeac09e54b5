import type {Contact} from '@/platform/contacts';
import type {NewUser} from './usersApi';

/** Somebody from the phone's contact book, with the one number that counts. */
export interface PickedContact {
  /** The contact book's own id. */
  id: string;
  firstName: string;
  lastName: string;
  phoneNumber: string;
}
/** The same person, with what a manager enters before they join the staff. */
export type NewStaff = PickedContact & NewUser;

export const contactName = ({firstName, lastName}: Pick<Contact, 'firstName' | 'lastName'>) =>
  `${firstName} ${lastName}`.trim();

/** Phone numbers are sent without blanks. Nothing else in them is changed. */
export const withoutBlanks = (phoneNumber: string) => phoneNumber.replace(/\s/g, '');

/** Whether what was typed in the search may be the number of somebody whom the contact book lacks. */
export const mightBePhoneNumber = (text: string) => /^\+?\d+$/.test(text.trim()) && Number(text) > 1;
