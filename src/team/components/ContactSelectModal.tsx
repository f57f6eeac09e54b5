import {StyleSheet} from 'react-native';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {Contact} from '@/platform/contacts';
import {contactName} from '@/store/team/pickedContacts';

interface ContactSelectModalProps {
  closeModal: () => void;
  contact: Contact;
  handleNumberSelect: (contact: Contact, phoneNumber: string) => void;
}

/** Asks which of a contact's numbers is to be added. */
export const ContactSelectModal = ({closeModal, contact, handleNumberSelect}: ContactSelectModalProps) => {
  const choose = (phoneNumber: string) => {
    closeModal();
    // this may open another modal, and the present one must be gone by then
    setTimeout(() => handleNumberSelect(contact, phoneNumber), 50);
  };
  return (
    <GenericModal closeModal={closeModal} title={`Select ${contactName(contact)}'s number to add`} buttonText="Cancel">
      {contact.phoneNumbers.map((phoneNumber, index) => (
        <Touchable key={index} onPress={() => choose(phoneNumber)} style={styles.row}>
          <Text style={styles.number}>{phoneNumber}</Text>
        </Touchable>
      ))}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  row: {minHeight: 48, justifyContent: 'center', borderBottomWidth: 1, borderColor: theme.color.gray4},
  number: {textAlign: 'center', fontSize: theme.fontSizes.kilo},
});
