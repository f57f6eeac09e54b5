import {useState} from 'react';
import {noop, unique} from '@/core/values';
import {MultiAttachmentField, MultiAttachmentFieldWithCamera} from './MultiAttachmentField';

/** A picture of a single colour. */
const picture = (colour: string) => `data:image/gif;base64,R0lGODlhAQABAIAA${colour}ACwAAAAAAQABAAACAkQBADs=`;
const pictures = [picture('ABN8vAAA'), picture('AP+xQAAA')];

const Attachments = () => {
  const [attachments, setAttachments] = useState<readonly string[]>(pictures);
  return (
    <MultiAttachmentFieldWithCamera
      attachments={attachments}
      handleUploadAttachment={photos => setAttachments(unique([...attachments, ...photos.map(({uri}) => uri)]))}
      handleDeleteAttachment={address => () => setAttachments(attachments.filter(other => other !== address))}
    />
  );
};

export const fileSpecimens = {
  Attachments: () => (
    <>
      <Attachments />
      <MultiAttachmentField isViewOnly attachments={pictures} handleUploadAttachment={noop} />
    </>
  ),
};
