/** Makes what people typed into a name that is never a path. */
export const safeFileName = (name: string) =>
  name
    .replace(/\p{Cc}/gu, '')
    .replace(/[/\\:*?"<>|]/g, '-')
    .replace(/^[.\s]+/, '')
    // a phone takes 255 bytes, and some letters are three of them
    .slice(-80) || 'file';
