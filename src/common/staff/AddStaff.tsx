import {useEffect, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {HelpArticleLinks} from '@/core/webPages';
import {ACCESS_LEVELS, CONTRACT_TYPES} from '@/model/user';
import {openAddress} from '@/platform/links';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {SharedRoutes} from '@/store/navigation/routes';
import {fetchOrgs} from '@/store/profile/actions';
import type {Dispatch} from '@/store/storeAccess';
import {fetchRoles} from '@/store/team/operations';
import type {NewStaff, PickedContact} from '@/store/team/pickedContacts';
import {getRolesArray} from '@/store/team/selectors';
import {useNavigate} from '../hooks/navigation';
import {useAnswerKey} from '../hooks/useAnswerKey';
import {useStackScreen} from '../hooks/useStackScreen';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {ActionBar} from '../layout/ActionBar';
import {KeyboardScreen} from '../layout/KeyboardScreen';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {StaffListItem} from './StaffListItem';

interface AddStaffProps {
  /** Called when the user is done, whether or not they have added staff. */
  handleNext: () => void;
  /** Whether the user came from the profile. During the sign-up, a link lets them skip the step. */
  fromProfile?: boolean;
}

const asNewStaff = (contact: PickedContact): NewStaff => ({
  ...contact,
  contractType: CONTRACT_TYPES.PARTTIME,
  accessLevel: ACCESS_LEVELS.EMPLOYEE,
  shouldInvite: false,
});

/** Adds people from the phone's contact book to the current section. */
export const AddStaff = ({handleNext, fromProfile}: AddStaffProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const contactBook = useStackScreen(SharedRoutes.CONTACT_LIST);
  const [firstRole] = useTypedSelector(getRolesArray);
  const [picked, setPicked] = useState<readonly NewStaff[]>([]);
  useEffect(() => {
    void dispatch(fetchRoles());
    dispatch(fetchOrgs.request());
  }, [dispatch]);

  // the roles may be loaded only after somebody was picked
  const staff = picked.map(contact => ({...contact, roleId: contact.roleId ?? firstRole?.id}));
  const isValid = staff.length > 0 && staff.every(({firstName}) => firstName);
  const answerTo = useAnswerKey((contacts: readonly PickedContact[]) =>
    setPicked(held => [
      ...held,
      ...contacts.filter(contact => !held.some(({id}) => id === contact.id)).map(asNewStaff),
    ]),
  );
  const change = (id: string) => (changes: Partial<NewStaff>) =>
    setPicked(held => held.map(contact => (contact.id === id ? {...contact, ...changes} : contact)));
  const remove = (id: string) => setPicked(held => held.filter(contact => contact.id !== id));
  const submit = () => dispatch(showModalAction(ModalTypes.ADD_CONFIRM_MODAL, {contacts: staff, onClose: handleNext}));
  return (
    <View style={styles.screen}>
      <KeyboardScreen style={styles.content}>
        <Touchable onPress={() => contactBook && navigate(contactBook, {contacts: staff, answerTo})} style={styles.add}>
          <Icon name="user" size={24} color={theme.color.navy} />
          <Text style={styles.addText}>{t('Add Staff via Contact Book')}</Text>
          <Icon name="plus-circle" size={28} color={theme.color.turquoise} />
        </Touchable>
        {!staff.length && <NobodyPicked />}
        {staff.map(contact => (
          <StaffListItem
            key={contact.id}
            contact={contact}
            onChange={change(contact.id)}
            onRemove={() => remove(contact.id)}
          />
        ))}
      </KeyboardScreen>
      <ActionBar text={t('Submit')} disabled={!isValid} onPress={submit} />
      {!fromProfile && <TextLink text={t('Skip for now')} onPress={handleNext} />}
    </View>
  );
};

const NobodyPicked = () => {
  const {t} = useTranslation();
  const explain = () => void openAddress(HelpArticleLinks.ADD_STAFF_ON_WEB);
  return (
    <>
      <Text style={styles.note}>
        {t('No staff selected from contact book. Tap on the green button above to get started.')}
      </Text>
      <Text style={styles.note}>
        <Trans
          t={t}
          i18nKey="Have a large pool of staff, or don’t have your staff added into your contact book? <2>Find out how to add staff through our webapp</2>"
          components={{2: <Text onPress={explain} style={styles.link} />}}
        />
      </Text>
    </>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, alignSelf: 'stretch', backgroundColor: color.white},
  content: {paddingTop: 0},
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 64,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  addText: {flex: 1},
  note: {textAlign: 'center', color: color.gray1},
  link: {color: color.gray1, textDecorationLine: 'underline'},
});
