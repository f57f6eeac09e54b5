import {StyleSheet, View} from 'react-native';
import {BaseAvatar} from '@/common/avatars/BaseAvatar';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import type {Contact} from '@/platform/contacts';
import {contactName, type PickedContact} from '@/store/team/pickedContacts';

const AVATAR = 45;
/** All rows are equally high, so that the list can place them without measuring. */
export const ROW_HEIGHT = 90;

interface ContactListItemProps {
  contact: Contact;
  isSelected: boolean;
  onPress: (contact: Contact) => void;
}

export const ContactListItem = ({contact, isSelected, onPress}: ContactListItemProps) => (
  <Touchable aria-selected={isSelected} onPress={() => onPress(contact)} style={styles.row}>
    <BaseAvatar name={contactName(contact)} size={AVATAR} />
    <View style={styles.texts}>
      <Text numberOfLines={1}>{contactName(contact)}</Text>
      <Typography.BodyS numberOfLines={2}>{contact.phoneNumbers.join(', ')}</Typography.BodyS>
    </View>
    {isSelected && <Icon name="check" size={24} color={theme.color.turquoise} />}
  </Touchable>
);

interface ContactSelectedItemProps {
  contact: PickedContact;
  onPress: (id: string) => void;
}

/** A contact that has been picked. A tap takes it out again. */
export const ContactSelectedItem = ({contact, onPress}: ContactSelectedItemProps) => (
  <Touchable onPress={() => onPress(contact.id)} style={styles.chip}>
    <View>
      <BaseAvatar name={contactName(contact)} size={AVATAR} />
      <Icon name="x-circle" size={16} color={theme.color.gray1} style={styles.cross} />
    </View>
    <Typography.BodyS numberOfLines={1} color={theme.color.navy}>
      {contact.firstName || contact.lastName}
    </Typography.BodyS>
    <Typography.BodyS numberOfLines={1} style={styles.number}>
      {contact.phoneNumber}
    </Typography.BodyS>
  </Touchable>
);

interface NewContactRowProps {
  number: string;
  isSelected: boolean;
  onPress: () => void;
}

/** Offers the number that was typed in the search when the contact book lacks it. */
export const NewContactRow = ({number, isSelected, onPress}: NewContactRowProps) => (
  <Touchable aria-selected={isSelected} onPress={onPress} style={styles.row}>
    <BaseAvatar name={number} size={AVATAR} />
    <View style={styles.texts}>
      <Text>{number}</Text>
      <Typography.BodyS>No matching contacts found</Typography.BodyS>
    </View>
    <Icon name={isSelected ? 'check' : 'plus-circle'} size={28} color={theme.color.turquoise} />
  </Touchable>
);

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    gap: spacing.mini,
    paddingHorizontal: spacing.small,
  },
  texts: {flex: 1},
  chip: {alignItems: 'center', width: 92, gap: 2},
  cross: {position: 'absolute', top: -4, right: -8, borderRadius: 8, backgroundColor: color.white},
  number: {fontSize: fontSizes.nano},
});
