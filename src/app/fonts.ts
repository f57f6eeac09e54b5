/** A phone has the fonts in its build, see app.config.ts. */
export const loadFonts = () => {};
