import {LogoutModal} from '@/auth/components/LogoutModal';
import {OTPModal} from '@/auth/components/OTPModal';
import {
  ConfirmClockOutBeforeScheduledEndModal,
  ConfirmClockOutModal,
  StartScheduledBreakModal,
  StartScheduledBreakOutsideScheduledRangeModal,
} from '@/cico/components/confirmModals';
import {WorkMoreRequestModal} from '@/cico/components/workMoreModals';
import {CicoMapModal} from '@/cico/proofs/components/CicoMapModal';
import {LocationSettingRedirectModal} from '@/cico/proofs/components/LocationSettingRedirectModal';
import {WithdrawClaimModal} from '@/claims/components/WithdrawClaimModal';
import {ErrorWarningModal} from '@/common/modals/ErrorWarningModal';
import {GenericModal} from '@/common/modals/GenericModal';
import {AnnouncementInfoModal, HourInfoModal, PlusOneModal, SendAppLinkInfoModal} from '@/common/modals/infoModals';
import {SelectLanguageModal} from '@/common/modals/SelectLanguageModal';
import {SwitchSectionModal} from '@/common/modals/SwitchSectionModal';
import {TextModal} from '@/common/modals/TextModal';
import {CountryPickerModal} from '@/common/phone/CountryPickerModal';
import {DateRangePickerModal} from '@/common/pickers/DateRangePickerModal';
import {ContactSupportInfoFormModal} from '@/common/support/ContactSupportInfoFormModal';
import {ChangeToOrg} from '@/daily/components/ChangeToOrg';
import {CrExistingShiftModal, CrSelectSectionsModal} from '@/daily/components/unscheduledClockInModals';
import {EngagementComingSoonModal} from '@/engagement/components/EngagementComingSoonModal';
import {CancelRewardRedemptionModal} from '@/engagement/rewards/components/CancelRewardRedemptionModal';
import {ConfirmRedeemModal} from '@/engagement/rewards/components/ConfirmRedeemModal';
import {ConfirmRFRRedeemModal} from '@/engagement/rewards/components/ConfirmRFRRedeemModal';
import {OpenRewardLinkModal} from '@/engagement/rewards/components/OpenRewardLinkModal';
import {RFRRewardSelectCategory} from '@/engagement/rewards/components/RFRRewardSelectCategory';
import {ClashApproveLeaveModal, ClashAssignLeaveModal} from '@/leave/components/clashModals';
import {DayOffProbationPeriodAssignModal} from '@/leave/components/DayOffProbationPeriodAssignModal';
import {CancelJoinOrgModal} from '@/onboarding/components/CancelJoinOrgModal';
import {TourCheckpointModal} from '@/onboarding/tours/components/TourCheckpointModal';
import {TourStartModal} from '@/onboarding/tours/components/TourStartModal';
import {DesyncCalendarWarningModal} from '@/profile/components/DesyncCalendarWarningModal';
import {MoreSettingsModal} from '@/profile/components/MoreSettingsModal';
import {FinishScanningModal, ResetNetworkModal} from '@/profile/wifi/components/networkModals';
import {
  QualifiedAdd,
  QualifiedAssign,
  UnqualifiedAssign,
  UnqualifiedMultiAssign,
} from '@/schedule/assigning/components/assignModals';
import {ClashAssignSlotModal, ClashCreateModal} from '@/schedule/assigning/components/clashModals';
import {AcceptAlertRequestModal} from '@/schedule/employee/components/AcceptAlertRequestModal';
import {
  EditPublishedSlotModal,
  PublishedAssign,
  PublishedUnassign,
} from '@/schedule/shifts/components/publishedSlotModals';
import {AutoScheduleLockErrorModal} from '@/schedule/weeks/components/AutoScheduleLockErrorModal';
import {CopyShiftsModal} from '@/schedule/weeks/components/CopyShiftsModal';
import {ExportModal} from '@/schedule/weeks/components/ExportModal';
import {PreviewOptions} from '@/schedule/weeks/components/PreviewOptions';
import {PublishModal} from '@/schedule/weeks/components/PublishModal';
import {ScheduleMoreActionModal} from '@/schedule/weeks/components/ScheduleMoreActionModal';
import {ScheduleWeekPickerModal} from '@/schedule/weeks/components/ScheduleWeekPickerModal';
import {
  DeleteModal,
  RequestModal,
  ShiftBasedCreateScheduleFieldsModal,
  UnPublishModal,
} from '@/schedule/weeks/components/weekModals';
import {InputSalesModal, OverwriteSalesModal} from '@/storefront/components/salesModals';
import {AddConfirmModal} from '@/team/components/AddConfirmModal';
import {DeactivateUserModal} from '@/team/components/DeactivateUserModal';
import {FreeUserListModal} from '@/team/components/FreeUserListModal';
import {ActivateUserOrg, DeactivateUserOrg} from '@/team/components/membershipModals';
import {CrApproveModal} from '@/timesheet/requests/components/CrApproveModal';
import {CrPublishAndApproveModal, CrRejectModal, CrRoleChoice} from '@/timesheet/requests/components/decisionModals';
import {RejectWorkMoreRequestModal} from '@/timesheet/requests/components/RejectWorkMoreRequestModal';
import {RoundingBreakdownModal} from '@/timesheet/timecard/components/RoundingBreakdownModal';
import {CompulsoryAnnouncementModal} from '@/wall/components/CompulsoryAnnouncementModal';
import {DeleteAnnouncementModal} from '@/wall/components/DeleteAnnouncementModal';
import {CommentMoreActionsModal, DeletePostModal, PostMoreActionsModal} from '@/wall/components/postModals';
import {UpdatePromptModal} from './updates/UpdatePromptModal';

/** The component of each modal, by the modal's name. Its code runs only when the modal is first shown. */
export const MODAL_COMPONENTS_MAP = {
  ACCEPT_ALERT_REQUEST_MODAL: () => AcceptAlertRequestModal,
  ACTIVATE_USER_ORG_MODAL: () => ActivateUserOrg,
  ADD_CONFIRM_MODAL: () => AddConfirmModal,
  ANNOUNCEMENT_INFO_MODAL: () => AnnouncementInfoModal,
  AUTO_SCHEDULE_LOCK_ERROR_MODAL: () => AutoScheduleLockErrorModal,
  CANCEL_JOIN_ORG_MODAL: () => CancelJoinOrgModal,
  CANCEL_REWARD_REDEMPTION_MODEL: () => CancelRewardRedemptionModal,
  CHANGE_TO_ORG_MODAL: () => ChangeToOrg,
  CICO_MAP_MODAL: () => CicoMapModal,
  CLASH_APPROVE_LEAVE_MODAL: () => ClashApproveLeaveModal,
  CLASH_ASSIGN_LEAVE_MODAL: () => ClashAssignLeaveModal,
  CLASH_ASSIGN_SLOT_MODAL: () => ClashAssignSlotModal,
  CLASH_CREATE_MODAL: () => ClashCreateModal,
  COMMENT_MORE_ACTIONS_MODAL: () => CommentMoreActionsModal,
  COMPULSORY_ANNOUNCEMENT_MODAL: () => CompulsoryAnnouncementModal,
  CONFIRM_CLOCK_OUT_BEFORE_SCHEDULED_END_MODAL: () => ConfirmClockOutBeforeScheduledEndModal,
  CONFIRM_CLOCK_OUT_MODAL: () => ConfirmClockOutModal,
  CONFIRM_REDEEM_MODAL: () => ConfirmRedeemModal,
  CONFIRM_RFR_REDEEM_MODAL: () => ConfirmRFRRedeemModal,
  CONTACT_SUPPORT_INFO_FORM_MODAL: () => ContactSupportInfoFormModal,
  COPY_SHIFTS_MODAL: () => CopyShiftsModal,
  COUNTRY_PICKER_MODAL: () => CountryPickerModal,
  CR_APPROVE_MODAL: () => CrApproveModal,
  CR_EXISTING_SHIFT_MODAL: () => CrExistingShiftModal,
  CR_PUBLISH_AND_APPROVE_MODAL: () => CrPublishAndApproveModal,
  CR_REJECT_MODAL: () => CrRejectModal,
  CR_ROLECHOICE_MODAL: () => CrRoleChoice,
  CR_SELECT_SECTIONS_MODAL: () => CrSelectSectionsModal,
  DATE_RANGE_PICKER_MODAL: () => DateRangePickerModal,
  DAY_OFF_PROBATION_PERIOD_ASSIGN_MODAL: () => DayOffProbationPeriodAssignModal,
  DEACTIVATE_USER_MODAL: () => DeactivateUserModal,
  DEACTIVATE_USER_ORG_MODAL: () => DeactivateUserOrg,
  DELETE_ANNOUNCEMENT_MODAL: () => DeleteAnnouncementModal,
  DELETE_POST_MODAL: () => DeletePostModal,
  DELETE_WEEK_CONFIRM_MODAL: () => DeleteModal,
  DESYNC_CALENDAR_WARNING_MODAL: () => DesyncCalendarWarningModal,
  EDIT_PUBLISHED_SLOT_MODAL: () => EditPublishedSlotModal,
  ENGAGEMENT_COMING_SOON_MODAL: () => EngagementComingSoonModal,
  ERROR_WARNING_MODAL: () => ErrorWarningModal,
  EXPORT_MODAL: () => ExportModal,
  FINISH_SCANNING_MODAL: () => FinishScanningModal,
  GENERIC_MODAL: () => GenericModal,
  HOUR_INFO_MODAL: () => HourInfoModal,
  INPUT_SALES_MODAL: () => InputSalesModal,
  LOCATION_SETTING_MODAL: () => LocationSettingRedirectModal,
  LOGOUT_MODAL: () => LogoutModal,
  MORE_SETTINGS_MODAL: () => MoreSettingsModal,
  OPEN_REWARD_LINK_MODAL: () => OpenRewardLinkModal,
  OTP_MODAL: () => OTPModal,
  OVERWRITE_SALES_MODAL: () => OverwriteSalesModal,
  PLUS_ONE_MODAL: () => PlusOneModal,
  POST_MORE_ACTIONS_MODAL: () => PostMoreActionsModal,
  PREVIEW_OPTIONS: () => PreviewOptions,
  PUBLISH_SCHED_MODAL: () => PublishModal,
  PUBLISHED_ASSIGN_MODAL: () => PublishedAssign,
  PUBLISHED_UNASSIGN_MODAL: () => PublishedUnassign,
  QUALIFIED_ADD_MODAL: () => QualifiedAdd,
  QUALIFIED_ASSIGN_MODAL: () => QualifiedAssign,
  REJECT_WORK_MORE_REQUEST_MODAL: () => RejectWorkMoreRequestModal,
  REQUEST_PART_TIME_MODAL: () => RequestModal,
  RESET_NETWORK_MODAL: () => ResetNetworkModal,
  RFR_REWARD_SELECT_CATEGORY_MODAL: () => RFRRewardSelectCategory,
  SCHEDULE_MORE_ACTION_MODAL: () => ScheduleMoreActionModal,
  SCHEDULE_WEEK_PICKER_MODAL: () => ScheduleWeekPickerModal,
  SELECT_LANGUAGE_MODAL: () => SelectLanguageModal,
  SEND_APP_LINK_INFO_MODAL: () => SendAppLinkInfoModal,
  SHIFT_BASED_CREATE_SCHEDULE_FIELDS_MODAL: () => ShiftBasedCreateScheduleFieldsModal,
  START_SCHEDULED_BREAK_MODAL: () => StartScheduledBreakModal,
  START_SCHEDULED_BREAK_OUTSIDE_OF_RANGE_MODAL: () => StartScheduledBreakOutsideScheduledRangeModal,
  SWITCH_SECTION_MODAL: () => SwitchSectionModal,
  TEXT_MODAL: () => TextModal,
  TIMESHEET_ROUNDING_BREAKDOWN_MODAL: () => RoundingBreakdownModal,
  TOUR_CHECKPOINT_MODAL: () => TourCheckpointModal,
  TOUR_START_MODAL: () => TourStartModal,
  UNPUBLISH_WEEK_MODAL: () => UnPublishModal,
  UNQUALIFIED_ASSIGN_MODAL: () => UnqualifiedAssign,
  UNQUALIFIED_MULTI_ASSIGN_MODAL: () => UnqualifiedMultiAssign,
  UPDATE_APP_MODAL: () => UpdatePromptModal,
  USER_LIST_MODAL: () => FreeUserListModal,
  WITHDRAW_CLAIM_MODAL: () => WithdrawClaimModal,
  WORK_MORE_REQUEST_MODAL: () => WorkMoreRequestModal,
};

type Getters = typeof MODAL_COMPONENTS_MAP;
type Table = {[Type in keyof Getters]: ReturnType<Getters[Type]>};
declare module '@/store/app/modalTypes' {
  interface Modals extends Table {}
}
