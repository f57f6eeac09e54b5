/** The longest text that the feed shows whole. */
const LONGEST = 360;
/** Half a character would show as a question mark, and half a link would lead elsewhere. */
const CUT_IN_TWO = /\S+[./]\S+$|[\uD800-\uDBFF]$/;

/** The beginning of a post that is too long for the feed; nothing when it is not. */
export const truncateContent = (content: string) =>
  content.length > LONGEST ? `${content.slice(0, LONGEST).replace(CUT_IN_TWO, '')}...` : undefined;
