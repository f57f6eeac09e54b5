import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {RewardRedemptionStatus, VirtualCardStatus} from '@/model/redemption';

const {color, fontFamily, fontSizes} = theme;
const looks = {
  PENDING: ['Pending', color.yellow],
  APPROVED: ['Approved', color.white],
  FULFILLED: ['Fulfilled', color.turquoise],
  DECLINED: ['Declined', color.red],
  CANCELLED: ['Cancelled', color.navy],
  REFUNDED: ['Refunded', color.orange],
  IN_PROGRESS: ['In Progress', color.grayD9],
  UNDER_REVIEW: ['In Review', color.black],
} as const satisfies Record<RewardRedemptionStatus | VirtualCardStatus, unknown>;

/** The status of a requested reward or of a gift card. */
export const RedemptionApplicationStatus = ({status}: {status: keyof typeof looks}) => {
  const {t} = useTranslation();
  const [label, fill] = looks[status] ?? looks.PENDING;
  return (
    <View style={styles.chip}>
      <View style={[styles.dot, {backgroundColor: fill}, status === 'APPROVED' && styles.ring]} />
      <Text style={styles.label}>{t(label)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  chip: {flexDirection: 'row', alignItems: 'center', gap: 10, minWidth: 95},
  dot: {width: 12, height: 12, borderRadius: 6},
  ring: {borderWidth: 2, borderColor: color.turquoise},
  label: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.milli, color: color.gray1},
});
