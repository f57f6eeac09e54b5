import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {InviteLink} from '@/common/staff/InviteLink';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {ACCOUNT_STATUS, type AccountStatus} from '@/model/user';

interface StatusHeaderProps {
  status: AccountStatus;
  userIds: readonly string[];
  /** The number of people in the whole section. */
  total: number;
  isOpen?: boolean;
  /** Only for a group that opens and closes. */
  onToggle?: () => void;
  isInvited?: boolean;
  onInvited: () => void;
}

const {PENDING, NOTINVITED} = ACCOUNT_STATUS;

/** The heading of a group of staff, such as "PENDING - 2/14", with a link that invites the whole group. */
export const StatusHeader = ({status, userIds, total, isOpen, onToggle, isInvited, onInvited}: StatusHeaderProps) => {
  const {t} = useTranslation();
  const canInvite = (status === PENDING || status === NOTINVITED) && userIds.length > 0;
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole={onToggle ? 'button' : 'header'}
        aria-expanded={onToggle && isOpen}
        disabled={!onToggle}
        onPress={onToggle}
        style={styles.title}
      >
        <Typography.LabelM
          color={theme.color.gray1}
          style={styles.label}
        >{`${t(status === PENDING ? 'Invited and pending' : status)} - ${userIds.length}/${total}`}</Typography.LabelM>
        {onToggle && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={theme.color.gray1} />}
      </Touchable>
      {canInvite && (
        <InviteLink
          userIds={userIds}
          text={isInvited ? t('Invited') : t('Invite All')}
          isSent={isInvited}
          onSent={onInvited}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small, marginTop: theme.spacing.tiny},
  title: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.tiny, minHeight: 44},
  label: {flexShrink: 1, textTransform: 'uppercase'},
});
