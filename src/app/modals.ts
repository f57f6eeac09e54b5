import {ErrorWarningModal} from '../common/ErrorWarningModal';
import {GenericModal} from '../common/GenericModal';
import {TextModal} from '../common/TextModal';

/** The dialogs that are opened by their id. */
export const MODAL_COMPONENTS_MAP = {
  ERROR_WARNING_MODAL: ErrorWarningModal,
  GENERIC_MODAL: GenericModal,
  TEXT_MODAL: TextModal,
};

export type Modals = typeof MODAL_COMPONENTS_MAP;
