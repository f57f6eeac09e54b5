import {useState, type ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {LayoutAnimation, StyleSheet, Switch, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ACCESS_LEVELS, CONTRACT_TYPES} from '@/model/user';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {isOwnerAccess} from '@/store/auth/accessLevels';
import {sltCurrAccessLevel} from '@/store/auth/selectors';
import type {Dispatch} from '@/store/storeAccess';
import type {NewStaff} from '@/store/team/pickedContacts';
import {getRolesArray} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {UserAvatar} from '../avatars/UserAvatar';
import {IconButton} from '../buttons/IconButton';
import {FramedInput} from '../forms/FramedInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {DropdownField} from '../pickers/DropdownField';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {Typography} from '../Typography';

const contractTypes = [
  {value: CONTRACT_TYPES.FULLTIME, label: 'Full time'},
  {value: CONTRACT_TYPES.PARTTIME, label: 'Part time'},
];
const accessLevels = [
  {value: ACCESS_LEVELS.EMPLOYEE, label: 'Employee'},
  {value: ACCESS_LEVELS.SUPERVISOR, label: 'Supervisor'},
  {value: ACCESS_LEVELS.MANAGER, label: 'Manager'},
];
const owner = {value: ACCESS_LEVELS.OWNER, label: 'owner'};

interface StaffListItemProps {
  contact: NewStaff;
  onChange: (change: Partial<NewStaff>) => void;
  onRemove: () => void;
}

/** A person who is about to join the staff: their name and number at the top, their role and contract below. */
export const StaffListItem = ({contact, onChange, onRemove}: StaffListItemProps) => {
  const {t} = useTranslation();
  const [isOpen, setIsOpen] = useState(true);
  const {firstName, lastName, phoneNumber} = contact;
  const name = getFullName(contact);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsOpen(!isOpen);
  };
  return (
    <View style={styles.item}>
      <View style={styles.summary}>
        <IconButton name="x" small accessibilityLabel={`${t('Remove')}, ${name}`} onPress={onRemove} />
        <Touchable aria-expanded={isOpen} onPress={toggle} style={styles.person}>
          <UserAvatar user={{firstName, lastName}} size={45} />
          <View style={styles.texts}>
            <View style={styles.name}>
              <Text numberOfLines={1} style={styles.shrinking}>
                {name}
              </Text>
              {!firstName && <Alert />}
            </View>
            <Typography.BodyS>{phoneNumber}</Typography.BodyS>
          </View>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} color={theme.color.gray1} />
        </Touchable>
      </View>
      {isOpen && <StaffFields contact={contact} onChange={onChange} />}
    </View>
  );
};

const Alert = () => <Icon name="alert-circle" size={18} color={theme.color.red} />;

const NameField = ({label, ...input}: ComponentProps<typeof FramedInput> & {label: string}) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <FramedInput {...input} accessibilityLabel={label} />
  </View>
);

const StaffFields = ({contact, onChange}: Omit<StaffListItemProps, 'onRemove'>) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const roles = useTypedSelector(getRolesArray);
  const mayAddOwners = isOwnerAccess(useTypedSelector(sltCurrAccessLevel));
  const {firstName, lastName, contractType, accessLevel, roleId, shouldInvite} = contact;
  return (
    <View style={styles.fields}>
      <NameField
        label="FIRST NAME:"
        value={firstName}
        onChangeText={text => onChange({firstName: text})}
        after={!firstName && <Alert />}
      />
      <NameField label="LAST NAME:" value={lastName} onChangeText={text => onChange({lastName: text})} />
      <DropdownField
        label={t('CONTRACT TYPE:')}
        options={contractTypes}
        value={contractType}
        onChange={value => onChange({contractType: value})}
      />
      <DropdownField
        label={t('ACCESS LEVEL:')}
        options={mayAddOwners ? [...accessLevels, owner] : accessLevels}
        value={accessLevel}
        onChange={value => onChange({accessLevel: value})}
      />
      <DropdownField
        label={t('ROLE:')}
        options={roles.map(({id, name}) => ({value: id, label: name}))}
        value={roleId}
        onChange={value => onChange({roleId: value})}
      />
      <View style={styles.link}>
        <Text style={styles.linkLabel}>{t('SEND APP LINK:')}</Text>
        <IconButton
          name="info"
          iconStyle={{fontSize: 18, color: theme.color.gray1}}
          accessibilityLabel={t('Send App Link to Staff')}
          onPress={() => void dispatch(showModal(ModalTypes.SEND_APP_LINK_INFO_MODAL))}
        />
        <View style={styles.texts} />
        <Switch
          accessibilityLabel={t('SEND APP LINK:')}
          value={shouldInvite}
          onValueChange={value => onChange({shouldInvite: value})}
          trackColor={{false: theme.color.gray3, true: theme.color.turquoise}}
        />
      </View>
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  item: {borderBottomWidth: 1, borderColor: color.gray4},
  summary: {flexDirection: 'row', alignItems: 'center', minHeight: 72},
  person: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.mini},
  texts: {flex: 1},
  name: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  shrinking: {flexShrink: 1},
  fields: {gap: spacing.small, paddingBottom: spacing.regular},
  label: {marginBottom: spacing.tiny, fontFamily: fontFamily.semiBold},
  linkLabel: {fontFamily: fontFamily.semiBold},
  link: {flexDirection: 'row', alignItems: 'center'},
});
