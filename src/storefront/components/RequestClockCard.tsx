import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ClockRequestApprovalComponent} from '@/common/clockRequests/ClockRequestApprovalComponent';
import {useNavigate} from '@/common/hooks/navigation';
import {Icon} from '@/common/Icon';
import {BaseCard} from '@/common/info/BaseCard';
import {NotificationCounterBadge} from '@/common/info/NotificationCounterBadge';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {ClockRequest} from '@/model/clockRequest';
import {StoreFrontRoutes} from '@/store/navigation/routes';

/** Requests to clock in without a shift. A single one can be decided on here; for more it opens their list. */
export const RequestClockCard = ({pendingClockRequests}: {pendingClockRequests: readonly ClockRequest[]}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const [first, ...others] = pendingClockRequests;
  if (!first) return null;
  if (!others.length) {
    return (
      <BaseCard style={styles.card}>
        <Text style={styles.title}>{t('Clock In Request')}</Text>
        <ClockRequestApprovalComponent storeFrontDisplay clockRequest={first} />
      </BaseCard>
    );
  }
  return (
    <BaseCard style={styles.card}>
      <Touchable onPress={() => navigate(StoreFrontRoutes.NOTIFICATIONS)} style={styles.row}>
        <NotificationCounterBadge count={pendingClockRequests.length} />
        <Text style={styles.title}>{t('Pending Requests')}</Text>
        <Icon name="chevron-right" color={theme.color.navy} />
      </Touchable>
    </BaseCard>
  );
};

const {fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  card: {paddingVertical: spacing.tiny, paddingBottom: spacing.tiny, paddingHorizontal: spacing.mini},
  title: {fontFamily: fontFamily.semiBold},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44},
});
