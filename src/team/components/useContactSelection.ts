import {useState} from 'react';
import {ErrorModal} from '@/common/modals/ErrorModal';
import type {WithModal} from '@/common/modals/withModal';
import {CompleteNumberModal} from '@/common/phone/CompleteNumberModal';
import type {Contact} from '@/platform/contacts';
import {withoutLeadingZero} from '@/store/auth/phoneNumbers';
import {withoutBlanks, type PickedContact} from '@/store/team/pickedContacts';
import {ContactSelectModal} from './ContactSelectModal';

/** Keeps the contacts that the user picks. If one has several numbers, or a number without country code, a modal asks. */
export const useContactSelection = (first: readonly PickedContact[], showModal: WithModal['showModal']) => {
  const [selected, setSelected] = useState(first);

  const insertContactToList = ({id, firstName, lastName}: Contact, phoneNumber: string) =>
    setSelected(held => [...held, {id, firstName, lastName, phoneNumber: withoutLeadingZero(phoneNumber)}]);
  const handleAddContact = (contact: Contact, written: string) => {
    const phoneNumber = withoutBlanks(written);
    if (phoneNumber.startsWith('+')) return insertContactToList(contact, phoneNumber);
    showModal(CompleteNumberModal<Contact>, {contact, phoneNumber, onCountrySelect: insertContactToList});
  };
  const add = (contact: Contact) => {
    const [phoneNumber, ...others] = contact.phoneNumbers;
    if (others.length) return showModal(ContactSelectModal, {contact, handleNumberSelect: handleAddContact});
    if (phoneNumber) return handleAddContact(contact, phoneNumber);
    showModal(ErrorModal, {title: 'No phone number', subtitle: 'Please choose a contact with a phone number'});
  };
  return {
    selected,
    add,
    remove: (id: string) => setSelected(held => held.filter(contact => contact.id !== id)),
  };
};
