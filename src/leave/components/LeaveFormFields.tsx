import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {BoxButton} from '@/common/buttons/BoxButton';
import {MultiAttachmentFieldWithCamera} from '@/common/files/MultiAttachmentField';
import {Field} from '@/common/forms/Field';
import {FramedInput} from '@/common/forms/FramedInput';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {EmptyLeaveText} from '@/common/leave/EmptyLeaveText';
import {LeaveTypeField} from '@/common/leave/LeaveTypeField';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayDateYearRangeDisplay, momentFromDateKey} from '@/core/dates';
import {NONE_LEAVE_TYPE} from '@/model/leaveType';
import type {Photo} from '@/platform/photos';
import {sltCurrUserId} from '@/store/auth/selectors';
import {DayTypeSummary} from './DayTypeSummary';
import type {LeaveForm} from './useLeaveForm';

/** Returns the path of a document's photo in the file store. */
const generatePathLeaveImg = (uid: string) => `USER/leaves-images/${uid}-${Math.floor(Date.now() / 1000)}.jpg`;

interface LeaveFormFieldsProps {
  leave: LeaveForm;
  /** Marks the field that was missing when the user tried to send the form. */
  isTypeMissing?: boolean;
  isAttachmentMissing?: boolean;
  /** The service already has the document, so it can only be viewed. */
  isAttachmentStored?: boolean;
}

export const LeaveFormFields = ({
  leave,
  isTypeMissing,
  isAttachmentMissing,
  isAttachmentStored,
}: LeaveFormFieldsProps) => {
  const {t} = useTranslation();
  const uid = useTypedSelector(sltCurrUserId) ?? '';
  const {form, change, types} = leave;

  const addPhoto = ([photo]: readonly Photo[]) => {
    if (!photo) return;
    const {uri, mimeType} = photo;
    change({attachment: uri, image: {cachePath: uri, mimeType, uploadPath: generatePathLeaveImg(uid)}});
  };
  return (
    <>
      <Field title={t('Dates')}>
        <BoxButton
          label={t('Dates')}
          text={dayDateYearRangeDisplay(momentFromDateKey(form.startDate), momentFromDateKey(form.endDate), t(' to '))}
          icon="calendar"
          onPress={leave.pickRange}
        />
      </Field>
      <LeaveTypeField
        types={types}
        typeId={form.typeId}
        dayOffAdjustmentBalanceId={form.dayOffAdjustmentBalanceId}
        onChange={change}
        isInvalid={isTypeMissing}
      />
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
      {types.hasFewTypes && form.typeId === NONE_LEAVE_TYPE && <EmptyLeaveText />}
    </>
  );
};

const styles = StyleSheet.create({warning: {color: theme.color.red}});
