import {memo, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ACCOUNT_STATUS, type User} from '@/model/user';
import {sltCurrUserId} from '@/store/auth/selectors';
import {
  contractTypeString,
  getAccessLevel,
  getAccountStatus,
  getContractType,
  getFullName,
  isActive,
} from '@/store/team/users';
import {UserAvatar} from '../avatars/UserAvatar';
import {CheckBox} from '../forms/CheckBox';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {Typography} from '../Typography';
import {InviteLink} from './InviteLink';

/** The words after the names of people who lead others, by access level. */
const leaders: Record<string, string> = {manager: '(manager)', owner: '(owner)'};

interface UserItemProps {
  user: User & {weekDetail?: string};
  /** Without it, a press does nothing. */
  onPress?: (user: User) => void;
  /** Whether the person is selected. Leave it out in lists without a selection. */
  isChecked?: boolean;
  includeWeekDetails?: boolean;
  includeContract?: boolean;
}

/** A person in a list. Those who have not joined the app yet can be invited here. */
export const UserItem = memo(function UserItem({
  user,
  onPress,
  isChecked,
  includeWeekDetails,
  includeContract,
}: UserItemProps) {
  const {t} = useTranslation();
  const isOwn = useTypedSelector(sltCurrUserId) === user.uid;
  const name = getFullName(user);
  const leader = isActive(user) && leaders[getAccessLevel(user) ?? ''];
  const contractType = getContractType(user);
  const press = () => onPress?.(user);
  return (
    <View style={styles.row}>
      <Touchable
        disabled={!onPress}
        onPress={press}
        // where there is a check box, that one is the control, and a press beside it counts too
        {...(isChecked !== undefined && {accessible: false, accessibilityRole: 'none', tabIndex: -1})}
        style={styles.person}
      >
        <UserAvatar user={user} size={36} />
        <View style={styles.texts}>
          <View style={styles.name}>
            <Text numberOfLines={1} style={styles.shrinking}>
              {isOwn ? t('You') : name}
            </Text>
            {leader ? <Typography.BodyS>{t(leader)}</Typography.BodyS> : null}
          </View>
          {includeWeekDetails && <Typography.BodyS>{user.weekDetail}</Typography.BodyS>}
          {includeContract && contractType && (
            <Typography.BodyS>{t(contractTypeString[contractType])}</Typography.BodyS>
          )}
        </View>
      </Touchable>
      <AccountState user={user} />
      {isChecked !== undefined && (
        <CheckBox accessibilityLabel={name} checked={isChecked} onPress={press} style={styles.box} />
      )}
    </View>
  );
});

const AccountState = ({user}: {user: User}) => {
  const {t} = useTranslation();
  const [isSent, setIsSent] = useState(false);
  const status = getAccountStatus(user);
  const invitation = (text: string) => ({
    userIds: [user.uid],
    text,
    accessibilityLabel: `${text}, ${getFullName(user)}`,
  });
  if (status === ACCOUNT_STATUS.INACTIVE) return <Text style={styles.inactive}>{t('Inactive')}</Text>;
  if (status === ACCOUNT_STATUS.NOTINVITED) return <InviteLink {...invitation(t('Invite'))} />;
  if (status !== ACCOUNT_STATUS.PENDING) return null;
  return (
    <InviteLink
      {...invitation(isSent ? t('Resent') : t('Resend Invite'))}
      isSent={isSent}
      onSent={() => setIsSent(true)}
    />
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini},
  person: {flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 52, gap: spacing.mini},
  texts: {flex: 1},
  name: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  shrinking: {flexShrink: 1},
  box: {justifyContent: 'flex-end'},
  inactive: {
    paddingVertical: 2,
    paddingHorizontal: spacing.tiny,
    borderRadius: 5,
    overflow: 'hidden',
    fontFamily: fontFamily.semiBold,
    fontSize: fontSizes.milli,
    color: color.white,
    backgroundColor: color.red,
  },
});
