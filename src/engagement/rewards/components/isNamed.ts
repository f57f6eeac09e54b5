/** Returns a filter for names that contain the text, whatever its capitals. */
export const isNamed = (text: string) => (name: string) => name.toLowerCase().includes(text.toLowerCase());
