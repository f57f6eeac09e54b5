import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {showToast} from '@/core/toast';
import type {Answered} from '@/model/shiftField';
import {DailyRoutes} from '@/store/navigation/routes';
import {sltPendingWorkMoreRequestByShiftRecordId} from '@/store/timesheet/requests/workMoreRequestSelectors';
import {getShiftRecordOfShiftSlot} from '@/store/timesheet/timecard/shiftRecordSelectors';

interface DropDownClockCardProps {
  iconName: IconName;
  actionText: string;
  /** Called even while the row is disabled, to tell why. */
  handleOnPress: () => void;
  disabled?: boolean;
}

/** A row at the foot of a card that opens another screen. */
const DropDownClockCard = ({iconName, actionText, handleOnPress, disabled = false}: DropDownClockCardProps) => (
  <Touchable aria-disabled={disabled} onPress={handleOnPress} style={[styles.row, disabled && styles.disabled]}>
    <Icon name={iconName} size={20} />
    <Text style={styles.text}>{actionText}</Text>
    <Icon name="chevron-right" size={20} />
  </Touchable>
);

interface OfOrganisation {
  isInSameOrg: boolean;
  /** Offers to switch to the shift's organisation. */
  changeOrgFn: () => void;
}

type ShiftFieldContentProps = OfOrganisation & Answered;

export const ShiftFieldContent = ({isInSameOrg, changeOrgFn, ...target}: ShiftFieldContentProps) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return (
    <DropDownClockCard
      iconName="file-text"
      actionText={t('Fill in Shift Questions')}
      handleOnPress={() => (isInSameOrg ? navigate(DailyRoutes.SHIFT_FIELD, target) : changeOrgFn())}
    />
  );
};

interface EditAttendanceRequestCardProps extends OfOrganisation {
  shiftId: string;
  shiftSlotId: string;
}

export const EditAttendanceRequestCard = ({isInSameOrg, changeOrgFn, ...target}: EditAttendanceRequestCardProps) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {id: shiftRecordId = ''} = useTypedCachedSelector(getShiftRecordOfShiftSlot, target) ?? {};
  const hasPendingWorkMoreRequest = Boolean(
    useTypedCachedSelector(sltPendingWorkMoreRequestByShiftRecordId, {shiftRecordId}),
  );
  const press = () => {
    if (hasPendingWorkMoreRequest) {
      showToast(t('You have a pending work more request. You cannot send an edit attendance request'));
    } else if (isInSameOrg) navigate(DailyRoutes.EDIT_ATTENDANCE_REQUEST, target);
    else changeOrgFn();
  };
  return (
    <DropDownClockCard
      iconName="send"
      actionText={t('Send Edit Attendance Request')}
      handleOnPress={press}
      disabled={hasPendingWorkMoreRequest}
    />
  );
};

const {spacing, color} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    minHeight: 52,
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.small,
    borderTopWidth: 1,
    borderColor: color.gray4,
  },
  disabled: {opacity: 0.5},
  text: {flex: 1},
});
