import type {ComponentType} from 'react';

/** The browser build has pages for developers and tests. Phones have none. */
export const pageOf = (app: ComponentType) => app;
