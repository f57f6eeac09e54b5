import {HyperlinkInText} from '@/common/labels/HyperlinkInText';

/** The text of an announcement, with links that can be tapped. */
export const AnnouncementMessageItem = ({announcement}: {announcement: {message: string}}) => (
  <HyperlinkInText textContent={announcement.message} fontSize={16} />
);
