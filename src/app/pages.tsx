import type {ComponentType} from 'react';

/** The pages of the browser build for looking and testing; a phone has none. */
export const pageOf = (app: ComponentType) => app;
