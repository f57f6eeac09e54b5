import {memo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import type {ClockRequest} from '@/model/clockRequest';
import {SharedRoutes} from '@/store/navigation/routes';
import {sltSectionTagById} from '@/store/sections/sectionSelectors';
import {getFirstNameFromId} from '@/store/team/selectors';
import {UserIdAvatar} from '../avatars/UserIdAvatar';
import {useNavigate} from '../hooks/navigation';
import {useStackScreen} from '../hooks/useStackScreen';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {ClockStatus} from './ClockStatus';
import {SectionBadge} from './clockStatusPieces';

interface ClockRequestApprovalComponentProps {
  clockRequest: ClockRequest;
  /** Leaves out the outlet's tag, for a list that belongs to one outlet. */
  storeFrontDisplay?: boolean;
}

/** A clock-in without a shift that waits for a decision. A press opens its review in the present stack. */
export const ClockRequestApprovalComponent = memo(function ClockRequestApprovalComponent({
  clockRequest,
  storeFrontDisplay,
}: ClockRequestApprovalComponentProps) {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const reviewScreen = useStackScreen(SharedRoutes.MANAGE_CLOCK_REQUEST);
  const {id, ClockInRecord, ClockOutRecord, sectionId} = clockRequest;
  const userId = ClockInRecord?.createdBy ?? '';
  const name = useTypedCachedSelector(getFirstNameFromId, {userId});
  const sectionTag = useTypedCachedSelector(sltSectionTagById, {sectionId: ClockInRecord?.sectionId ?? sectionId});
  return (
    <Touchable onPress={() => reviewScreen && navigate(reviewScreen, {clockRequestId: id})} style={styles.row}>
      <View style={styles.avatar}>
        {!storeFrontDisplay && <SectionBadge sectionTag={sectionTag} />}
        <UserIdAvatar userId={userId} size={45} />
      </View>
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.pending}>{t('Pending Approval')}</Text>
      </View>
      <View style={styles.status}>
        <ClockStatus clockRequest={clockRequest} clockIn={ClockInRecord} clockOut={ClockOutRecord} />
      </View>
    </Touchable>
  );
});

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny, minHeight: 64, paddingVertical: spacing.tiny},
  avatar: {alignItems: 'center', gap: 2},
  who: {flex: 4},
  name: {fontFamily: fontFamily.semiBold},
  pending: {fontSize: fontSizes.nano, color: color.red},
  status: {flex: 5, flexDirection: 'row'},
});
