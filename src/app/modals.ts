import {OTPModal} from '../auth/components/OTPModal';
import {CicoMapModal} from '../cico/components/CicoMapModal';
import {
  ConfirmClockOutBeforeScheduledEndModal,
  ConfirmClockOutModal,
  StartScheduledBreakModal,
  StartScheduledBreakOutsideScheduledRangeModal,
} from '../cico/components/confirmModals';
import {LocationSettingRedirectModal} from '../cico/components/LocationSettingRedirectModal';
import {FinishScanningModal, ResetNetworkModal} from '../cico/components/networkModals';
import {RejectWorkMoreRequestModal, WorkMoreRequestModal} from '../cico/components/workMoreModals';
import {WithdrawClaimModal} from '../claims/components/WithdrawClaimModal';
import {ErrorWarningModal} from '../common/ErrorWarningModal';
import {GenericModal} from '../common/GenericModal';
import {AnnouncementInfoModal, HourInfoModal, PlusOneModal, SendAppLinkInfoModal} from '../common/info/infoModals';
import {CountryPickerModal} from '../common/phone/CountryPickerModal';
import {DateRangePickerModal} from '../common/pickers/DateRangePickerModal';
import {SelectLanguageModal} from '../common/SelectLanguageModal';
import {ContactSupportInfoFormModal} from '../common/support/ContactSupportInfoFormModal';
import {TextModal} from '../common/TextModal';
import {LogoutModal} from '../profile/components/LogoutModal';
import {ActivateUserOrg, ChangeToOrg, DeactivateUserOrg} from '../profile/components/membershipModals';
import {MoreSettingsModal} from '../profile/components/MoreSettingsModal';
import {UpdatePromptModal} from '../profile/components/UpdatePromptModal';
import {AcceptAlertRequestModal} from '../schedule/components/AcceptAlertRequestModal';
import {RoundingBreakdownModal} from '../timesheet/components/RoundingBreakdownModal';
import {CrExistingShiftModal, CrSelectSectionsModal} from '../timesheet/components/unscheduledClockIn';
import {CompulsoryAnnouncementModal} from '../wall/components/CompulsoryAnnouncementModal';
import {DeleteAnnouncementModal} from '../wall/components/DeleteAnnouncementModal';
import {CommentMoreActionsModal, DeletePostModal, PostMoreActionsModal} from '../wall/components/wallModals';

/** The dialogs that are opened by their id. */
export const MODAL_COMPONENTS_MAP = {
  ACCEPT_ALERT_REQUEST_MODAL: AcceptAlertRequestModal,
  ACTIVATE_USER_ORG_MODAL: ActivateUserOrg,
  ANNOUNCEMENT_INFO_MODAL: AnnouncementInfoModal,
  CHANGE_TO_ORG_MODAL: ChangeToOrg,
  CICO_MAP_MODAL: CicoMapModal,
  COMMENT_MORE_ACTIONS_MODAL: CommentMoreActionsModal,
  COMPULSORY_ANNOUNCEMENT_MODAL: CompulsoryAnnouncementModal,
  CONFIRM_CLOCK_OUT_BEFORE_SCHEDULED_END_MODAL: ConfirmClockOutBeforeScheduledEndModal,
  CONFIRM_CLOCK_OUT_MODAL: ConfirmClockOutModal,
  CONTACT_SUPPORT_INFO_FORM_MODAL: ContactSupportInfoFormModal,
  COUNTRY_PICKER_MODAL: CountryPickerModal,
  CR_EXISTING_SHIFT_MODAL: CrExistingShiftModal,
  CR_SELECT_SECTIONS_MODAL: CrSelectSectionsModal,
  DATE_RANGE_PICKER_MODAL: DateRangePickerModal,
  DEACTIVATE_USER_ORG_MODAL: DeactivateUserOrg,
  DELETE_ANNOUNCEMENT_MODAL: DeleteAnnouncementModal,
  DELETE_POST_MODAL: DeletePostModal,
  ERROR_WARNING_MODAL: ErrorWarningModal,
  FINISH_SCANNING_MODAL: FinishScanningModal,
  GENERIC_MODAL: GenericModal,
  HOUR_INFO_MODAL: HourInfoModal,
  LOCATION_SETTING_MODAL: LocationSettingRedirectModal,
  LOGOUT_MODAL: LogoutModal,
  MORE_SETTINGS_MODAL: MoreSettingsModal,
  OTP_MODAL: OTPModal,
  PLUS_ONE_MODAL: PlusOneModal,
  POST_MORE_ACTIONS_MODAL: PostMoreActionsModal,
  REJECT_WORK_MORE_REQUEST_MODAL: RejectWorkMoreRequestModal,
  RESET_NETWORK_MODAL: ResetNetworkModal,
  SELECT_LANGUAGE_MODAL: SelectLanguageModal,
  SEND_APP_LINK_INFO_MODAL: SendAppLinkInfoModal,
  START_SCHEDULED_BREAK_MODAL: StartScheduledBreakModal,
  START_SCHEDULED_BREAK_OUTSIDE_OF_RANGE_MODAL: StartScheduledBreakOutsideScheduledRangeModal,
  TEXT_MODAL: TextModal,
  TIMESHEET_ROUNDING_BREAKDOWN_MODAL: RoundingBreakdownModal,
  UPDATE_APP_MODAL: UpdatePromptModal,
  WITHDRAW_CLAIM_MODAL: WithdrawClaimModal,
  WORK_MORE_REQUEST_MODAL: WorkMoreRequestModal,
};

export type Modals = typeof MODAL_COMPONENTS_MAP;
