import {useTranslation} from 'react-i18next';
import {MultiAttachmentField} from '@/common/files/MultiAttachmentField';
import {Field} from '@/common/forms/Field';
import {Text} from '@/common/Text';
import {noop} from '@/core/values';
import type {DayOffApplication} from '@/model/leave';

/** The reason that a leave application gives, and the document attached to it. */
export const ApplicationReason = ({application: {reason, attachmentLink}}: {application: DayOffApplication}) => {
  const {t} = useTranslation();
  return (
    <>
      <Field title={t('Reason')}>
        <Text>{reason || t('No Reason Given')}</Text>
      </Field>
      {attachmentLink ? (
        <Field title={t('Attachment')}>
          <MultiAttachmentField isViewOnly attachments={[attachmentLink]} handleUploadAttachment={noop} />
        </Field>
      ) : null}
    </>
  );
};
