import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {sltCurrUserId, sltIsOwner} from '../../auth/state/selectors';
import {MultiAttachmentFieldWithCamera} from '../../common/files/MultiAttachmentField';
import {FramedInput} from '../../common/FramedInput';
import {useNavigate} from '../../common/hooks/navigation';
import {Icon} from '../../common/Icon';
import {BasePickerField} from '../../common/pickers/BasePickerField';
import {Spinner} from '../../common/Spinner';
import {Text} from '../../common/Text';
import {theme} from '../../common/theme';
import {Touchable} from '../../common/Touchable';
import {Typography} from '../../common/Typography';
import {momentFromDateKey, type OrgMomenttz} from '../../core/dates';
import {ProfileRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import type {Photo} from '../../platform/photos';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {leftOf} from '../state/balances';
import {getDayTypeBreakdownString, type DayTypesByDate} from '../state/dayTypes';
import {NONE_LEAVE_TYPE} from '../state/leaveTypeItems';
import type {DayOffAdjustmentBalance} from '../state/leaveTypes';
import {NotLoaded} from './NotLoaded';
import type {LeaveForm} from './useLeaveForm';

/** Where the photo of a document goes in the file store. */
const generatePathLeaveImg = (uid: string) => `USER/leaves-images/${uid}-${Math.floor(Date.now() / 1000)}.jpg`;

export const Field = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.field}>
    <Typography.LabelM color={theme.color.gray1}>{title}</Typography.LabelM>
    {children}
  </View>
);

/** The days of an application, which lead to how much of each is taken. */
export const DayTypeSummary = ({days, onChange}: {days: DayTypesByDate; onChange?: (days: DayTypesByDate) => void}) => {
  const navigate = useNavigate();
  return (
    <Touchable onPress={() => navigate(ProfileRoutes.EDIT_LEAVE_DAYS, {days, onChange})} style={styles.box}>
      <Text style={styles.shrinking}>{getDayTypeBreakdownString(Object.values(days))}</Text>
      <Icon name="chevron-down" size={20} />
    </Touchable>
  );
};

const EmptyLeaveText = () => {
  const {t} = useTranslation();
  const isOwner = useTypedSelector(sltIsOwner);
  return (
    <View>
      <Typography.LabelM>{t('Do not see the leave you are looking for?')}</Typography.LabelM>
      <Typography.BodyS>
        {isOwner
          ? t('You can set up leaves for yourself and your staff from Rostiva web app.')
          : t('Please ask HR or owner to setup relevant leave types for you to apply.')}
      </Typography.BodyS>
    </View>
  );
};

interface LeaveFormFieldsProps {
  leave: LeaveForm;
  /** Marks what a submission lacked. */
  isTypeMissing?: boolean;
  isAttachmentMissing?: boolean;
  /** A document that the service already has stays as it is. */
  isAttachmentStored?: boolean;
}

export const LeaveFormFields = ({
  leave,
  isTypeMissing,
  isAttachmentMissing,
  isAttachmentStored,
}: LeaveFormFieldsProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const uid = useTypedSelector(sltCurrUserId) ?? '';
  const {form, change, typeItems, grants} = leave;
  const show = (date: string) => momentFromDateKey(date).format('ddd, DD MMM YY');

  const addPhoto = ([photo]: readonly Photo[]) => {
    if (!photo) return;
    const {uri, mimeType} = photo;
    change({attachment: uri, image: {cachePath: uri, mimeType, uploadPath: generatePathLeaveImg(uid)}});
  };
  const labelOfGrant = (grant: DayOffAdjustmentBalance, orgMomenttz: OrgMomenttz) => {
    const day = (time?: string | null) => (time ? orgMomenttz(time).format('DD MMM YYYY') : '');
    const values = {
      reason: grant.reason ?? '',
      balance: leftOf(grant),
      startAt: day(grant.startAt),
      expireAt: day(grant.expireAt),
    };
    return grant.expireAt
      ? t('{{reason}} ({{balance}} day left)\nValid from {{startAt}} to {{expireAt}}', values)
      : t('{{reason}} ({{balance}} day left)\nValid from {{startAt}} - No Expiry', values);
  };
  return (
    <>
      <Field title={t('Dates')}>
        <Touchable onPress={leave.pickRange} style={styles.box}>
          <Text style={styles.shrinking}>{show(form.startDate) + t(' to ') + show(form.endDate)}</Text>
          <Icon name="calendar" size={20} />
        </Touchable>
      </Field>
      <Field title={t('Leave Type')}>
        {typeItems ? (
          <BasePickerField
            accessibilityLabel={t('Select Leave Type')}
            placeholder={t('Select Leave Type')}
            items={typeItems}
            selectedValue={form.typeId}
            defaultValue={NONE_LEAVE_TYPE}
            isInvalid={isTypeMissing}
            onChange={leave.chooseType}
          />
        ) : leave.hasFailed ? (
          <NotLoaded text={t('Your leave balances could not be loaded.')} retry={leave.retry} />
        ) : (
          <Spinner />
        )}
        {leave.expiryNotice ? <Text style={styles.warning}>{leave.expiryNotice}</Text> : null}
        {grants && (
          <BasePickerField
            accessibilityLabel={t('Leave Balance')}
            items={Object.fromEntries(
              grants.map(grant => [grant.id, {label: labelOfGrant(grant, momenttz), disabled: leftOf(grant) <= 0}]),
            )}
            selectedValue={form.dayOffAdjustmentBalanceId}
            onChange={id => change({dayOffAdjustmentBalanceId: id})}
          />
        )}
      </Field>
      <Field title={t('Leave Days')}>
        <DayTypeSummary
          days={form.dayTypeBreakdownsByDate}
          onChange={dayTypeBreakdownsByDate => change({dayTypeBreakdownsByDate})}
        />
        {leave.isBalanceExceeded && <Text style={styles.warning}>{t('Exceeds balance')}</Text>}
      </Field>
      <Field title={t('Reason')}>
        <FramedInput
          multiline
          accessibilityLabel={t('Reason')}
          placeholder={t('[Optional] Leave a reason')}
          value={form.reason}
          onChangeText={reason => change({reason})}
        />
      </Field>
      <Field title={t('Attachment')}>
        <MultiAttachmentFieldWithCamera
          attachments={form.attachment ? [form.attachment] : []}
          maxAttachmentNumber={1}
          isViewOnly={isAttachmentStored}
          imageLibraryOptions={{selectionLimit: 1}}
          handleUploadAttachment={addPhoto}
          handleDeleteAttachment={() => () => change({attachment: null, image: null})}
        />
        {isAttachmentMissing && <Text style={styles.warning}>{t('Please attach supporting documents.')}</Text>}
      </Field>
      {typeItems && form.typeId === NONE_LEAVE_TYPE && Object.keys(typeItems).length <= 3 && <EmptyLeaveText />}
    </>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  field: {gap: spacing.tiny},
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.tiny,
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  shrinking: {flexShrink: 1},
  warning: {color: color.red},
});
