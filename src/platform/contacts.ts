import {Contact as PhoneContact, ContactField} from 'expo-contacts';

export interface Contact {
  id: string;
  firstName: string;
  lastName: string;
  /** As they stand in the contact book. */
  phoneNumbers: readonly string[];
}

const {GIVEN_NAME, FAMILY_NAME, PHONES} = ContactField;

/** The whole contact book. Ask for the permission first. */
export const getContacts = async (): Promise<readonly Contact[]> =>
  (await PhoneContact.getAllDetails([GIVEN_NAME, FAMILY_NAME, PHONES])).map(({id, givenName, familyName, phones}) => ({
    id,
    firstName: givenName ?? '',
    lastName: familyName ?? '',
    phoneNumbers: phones.flatMap(({number}) => number ?? []),
  }));
