import {HyperlinkInText} from '@/common/labels/HyperlinkInText';

/** What an announcement says; the links in it can be tapped. */
export const AnnouncementMessageItem = ({announcement}: {announcement: {message: string}}) => (
  <HyperlinkInText textContent={announcement.message} fontSize={16} />
);
