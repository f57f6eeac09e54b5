/** The dialogs that features open by their id. */
export const MODAL_COMPONENTS_MAP = {};

export type Modals = typeof MODAL_COMPONENTS_MAP;
