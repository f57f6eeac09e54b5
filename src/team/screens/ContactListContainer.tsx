import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, ScrollView, StyleSheet, View} from 'react-native';
import {SearchBar} from '@/common/forms/SearchBar';
import {useGoBack, useScreenParams} from '@/common/hooks/navigation';
import {ActionBar} from '@/common/layout/ActionBar';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {by} from '@/core/values';
import type {Contact} from '@/platform/contacts';
import {getPlatform} from '@/platform/platform';
import {giveAnswer} from '@/store/navigation/answers';
import {SharedRoutes} from '@/store/navigation/routes';
import {contactName, mightBePhoneNumber} from '@/store/team/pickedContacts';
import {ContactListItem, ContactSelectedItem, NewContactRow, ROW_HEIGHT} from '../components/contactItems';
import {useContactBook} from '../components/useContactBook';
import {useContactSelection} from '../components/useContactSelection';

/** Picks people from the phone's contact book. */
export const ContactListContainer = withModal(({showModal}: WithModal) => {
  const {t} = useTranslation();
  const goBack = useGoBack();
  const params = useScreenParams(SharedRoutes.CONTACT_LIST);
  const {permission, isLoading, contacts, askAgain} = useContactBook();
  const {selected, add, remove} = useContactSelection(params.contacts, showModal);
  const [searchText, setSearchText] = useState('');

  const searched = searchText.toLowerCase();
  const found = contacts
    .filter(contact => contactName(contact).toLowerCase().includes(searched))
    .sort(by(({firstName}) => firstName));
  const selectedIds = new Set(selected.map(({id}) => id));
  const toggle = (contact: Contact) => (selectedIds.has(contact.id) ? remove(contact.id) : add(contact));

  const empty = () => {
    if (isLoading) return <Spinner />;
    if (!searchText) return <Text style={styles.note}>You don't seem to have any contacts...</Text>;
    if (!mightBePhoneNumber(searchText)) return null;
    const newContact = {id: searchText, firstName: 'New Contact', lastName: '', phoneNumbers: [searchText]};
    return (
      <NewContactRow number={searchText} isSelected={selectedIds.has(searchText)} onPress={() => toggle(newContact)} />
    );
  };
  const done = () => {
    giveAnswer(params.answerTo, selected);
    goBack();
  };
  return (
    <View style={styles.screen}>
      <View style={styles.search}>
        <SearchBar value={searchText} onChangeText={setSearchText} placeholder="Search contact number or name" />
      </View>
      {selected.length > 0 && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.chips}
        >
          {selected.map(contact => (
            <ContactSelectedItem key={contact.id} contact={contact} onPress={remove} />
          ))}
        </ScrollView>
      )}
      <View style={styles.body}>
        {permission === 'denied' && <AccessHint />}
        {permission === 'undetermined' &&
          (isLoading ? (
            <Spinner />
          ) : (
            <TextLink text="Tap here to allow us to access your contacts" onPress={askAgain} />
          ))}
        {permission === 'authorised' && (
          <FlatList
            data={found}
            extraData={selected}
            keyExtractor={({id}) => id}
            getItemLayout={(_data, index) => ({length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index})}
            initialNumToRender={15}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            renderItem={({item}) => (
              <ContactListItem contact={item} isSelected={selectedIds.has(item.id)} onPress={toggle} />
            )}
            ListEmptyComponent={empty()}
          />
        )}
      </View>
      <ActionBar text={t('Done')} disabled={!selected.length} onPress={done} />
    </View>
  );
});

const AccessHint = () => (
  <View style={styles.hint}>
    <Text style={styles.note}>Allow Rostiva access to your contacts to invite your staff</Text>
    <Typography.BodyL style={styles.note}>
      {getPlatform() === 'ios'
        ? 'Open iPhone Settings > Privacy > Contacts > Rostiva > Allow contacts access'
        : 'Open Settings > Apps > Rostiva > Permissions > Contacts'}
    </Typography.BodyL>
  </View>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  search: {padding: spacing.small},
  strip: {flexGrow: 0, borderBottomWidth: 1, borderColor: color.gray4},
  chips: {gap: spacing.tiny, paddingHorizontal: spacing.small, paddingBottom: spacing.mini, paddingTop: spacing.micro},
  body: {flex: 1},
  hint: {gap: spacing.regular, padding: spacing.medium},
  note: {padding: spacing.tiny, textAlign: 'center'},
});
