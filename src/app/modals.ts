import {ErrorWarningModal} from '../common/ErrorWarningModal';
import {GenericModal} from '../common/GenericModal';
import {AnnouncementInfoModal, HourInfoModal, SendAppLinkInfoModal} from '../common/info/infoModals';
import {DateRangePickerModal} from '../common/pickers/DateRangePickerModal';
import {TextModal} from '../common/TextModal';

/** The dialogs that are opened by their id. */
export const MODAL_COMPONENTS_MAP = {
  ANNOUNCEMENT_INFO_MODAL: AnnouncementInfoModal,
  DATE_RANGE_PICKER_MODAL: DateRangePickerModal,
  ERROR_WARNING_MODAL: ErrorWarningModal,
  GENERIC_MODAL: GenericModal,
  HOUR_INFO_MODAL: HourInfoModal,
  SEND_APP_LINK_INFO_MODAL: SendAppLinkInfoModal,
  TEXT_MODAL: TextModal,
};

export type Modals = typeof MODAL_COMPONENTS_MAP;
