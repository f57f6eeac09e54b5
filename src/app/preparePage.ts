/** A phone has no page, and has the fonts in its build, see app.config.ts. */
export const preparePage = () => {};
