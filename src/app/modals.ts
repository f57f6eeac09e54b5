import {OTPModal} from '../auth/components/OTPModal';
import {ErrorWarningModal} from '../common/ErrorWarningModal';
import {GenericModal} from '../common/GenericModal';
import {AnnouncementInfoModal, HourInfoModal, SendAppLinkInfoModal} from '../common/info/infoModals';
import {CountryPickerModal} from '../common/phone/CountryPickerModal';
import {DateRangePickerModal} from '../common/pickers/DateRangePickerModal';
import {SelectLanguageModal} from '../common/SelectLanguageModal';
import {ContactSupportInfoFormModal} from '../common/support/ContactSupportInfoFormModal';
import {TextModal} from '../common/TextModal';
import {LogoutModal} from '../profile/components/LogoutModal';
import {ActivateUserOrg, ChangeToOrg, DeactivateUserOrg} from '../profile/components/membershipModals';
import {MoreSettingsModal} from '../profile/components/MoreSettingsModal';
import {UpdatePromptModal} from '../profile/components/UpdatePromptModal';

/** The dialogs that are opened by their id. */
export const MODAL_COMPONENTS_MAP = {
  ACTIVATE_USER_ORG_MODAL: ActivateUserOrg,
  ANNOUNCEMENT_INFO_MODAL: AnnouncementInfoModal,
  CHANGE_TO_ORG_MODAL: ChangeToOrg,
  CONTACT_SUPPORT_INFO_FORM_MODAL: ContactSupportInfoFormModal,
  COUNTRY_PICKER_MODAL: CountryPickerModal,
  DATE_RANGE_PICKER_MODAL: DateRangePickerModal,
  DEACTIVATE_USER_ORG_MODAL: DeactivateUserOrg,
  ERROR_WARNING_MODAL: ErrorWarningModal,
  GENERIC_MODAL: GenericModal,
  HOUR_INFO_MODAL: HourInfoModal,
  LOGOUT_MODAL: LogoutModal,
  MORE_SETTINGS_MODAL: MoreSettingsModal,
  OTP_MODAL: OTPModal,
  SELECT_LANGUAGE_MODAL: SelectLanguageModal,
  SEND_APP_LINK_INFO_MODAL: SendAppLinkInfoModal,
  TEXT_MODAL: TextModal,
  UPDATE_APP_MODAL: UpdatePromptModal,
};

export type Modals = typeof MODAL_COMPONENTS_MAP;
