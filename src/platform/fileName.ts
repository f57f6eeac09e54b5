/** Turns a text that people typed into the name of a file. The name can't lead to another folder. */
export const safeFileName = (name: string) =>
  name
    .replace(/\p{Cc}/gu, '')
    .replace(/[/\\:*?"<>|]/g, '-')
    .slice(-80) // a phone takes 255 bytes, and some letters are three of them
    .replace(/^[.\s\udc00-\udfff]+/, '') || 'file'; // the last are halves of a letter
