import type {DayOffBalanceAuditItemType, LeavePeriodSummaryAuditItemType} from '@/model/leaveAudit';

type AuditType = DayOffBalanceAuditItemType | LeavePeriodSummaryAuditItemType;

const updated = '{{creator}} <b>updated {{type}} balance</b>';
const granted = '{{creator}} <b>tagged</b> {{staff}} to <b>{{type}}</b> for <b>{{reason}}</b>';
const prorated = '{{creator}} <b>prorated {{type}}</b> based on <b>contract end day</b> of <b>{{resignDate}}</b>';

/** The text of each kind of change in the history of a balance. All other kinds get the text `updated`. */
const auditTexts: Partial<Record<AuditType, string>> = {
  EXPIRE: '<b>{{rollover}} {{type}} expired</b> on carry forward expiry date.',
  TAG_DAYOFF_TYPE: '{{creator}} <b>tagged</b> {{staff}} to <b>{{type}}</b>',
  UNTAG_DAYOFF_TYPE: '{{creator}} <b>untagged</b> {{staff}} from <b>{{type}}</b>',
  UPDATE_DAY_OFF_TYPE: '{{creator}} <b>made a change to {{type}}</b>',
  UPDATE_EMPLOYEE_JOIN_DATE: "{{creator}} <b>updated</b> {{staff}}'s <b>employee join date</b>",
  MONTHLY_ACCRUAL: '{{creator}} <b>accrued {{type}}</b> balance',
  MASS_UPDATE_LEAVE_BALANCE: '{{creator}} <b>mass updated {{type}}</b> balance',
  MASS_CREATE_ADJUSTMENT: '{{creator}} <b>mass updated {{type}}</b> balance',
  RECONCILE_NEXT_PERIOD_LEAVES:
    '{{creator}} <b>updated {{type}}</b> balance <b>(reconciliation event for new entitlement period)</b>',
  ASSIGN: '{{creator}} <b>assigned {{type}}</b>{{grant}} for <b>{{dates}}</b>',
  UNASSIGN: '{{creator}} <b>unassigned {{type}}</b>{{grant}} for <b>{{dates}}</b>',
  ACCEPT: '{{creator}} <b>accepted {{type}} request</b>{{grant}} for <b>{{dates}}</b>',
  DECLINE: '{{creator}} <b>declined {{type}} request</b>{{grant}} for <b>{{dates}}</b>',
  ADMIN_ADJUSTMENT: '{{creator}} <b>modified {{type}}</b> balance',
  ADJUSTMENT_BALANCE_EXPIRED: 'Your <b>{{type}}</b> for <b>{{reason}}</b> <red>has expired</red>',
  ADJUSTMENT_GROUP_DELETED:
    'Balance of <b>{{type}}</b> has been <b>updated</b> because <b>{{creator}}</b> has deleted <b>{{reason}}</b>',
  TAGGED_NEW_ADJUSTMENT_GROUP: granted,
  TAGGED_EXISTING_ADJUSTMENT_GROUP: granted,
  UNTAGGED_FROM_ADJUSTMENT_GROUP: '{{creator}} <b>untagged</b> {{staff}} from <b>{{type}}</b> for <b>{{reason}}</b>',
  OIL_AUTOMATION_WORKED_ON_EVENT: '{{creator}} <b>tagged</b> {{staff}} to <b>{{type}}</b> for <b>{{event}}</b>',
  OIL_AUTOMATION_WORKED_ON_DAYOFF:
    '{{creator}} <b>tagged</b> {{staff}} to <b>{{type}}</b> for working on <b>{{trigger}}</b>',
  OIL_AUTOMATION_DAYOFF_ON_EVENT:
    '{{creator}} <b>tagged</b> {{staff}} to <b>{{type}}</b> for <b>{{event}}</b>, coinciding with <b>{{trigger}}</b>',
  DUPLICATE_DAY_OFF_TYPE_WITH_CHANGES: '{{creator}} <b>duplicated and made changes to {{type}}</b>',
  RESIGN_DATE_PRORATION_ON: prorated,
  RESIGN_DATE_PRORATION_RESIGN_DATE_SET: prorated,
  RESIGN_DATE_PRORATION_RESIGN_DATE_UPDATE: prorated,
  RESIGN_DATE_PRORATION_RESIGN_DATE_REMOVE:
    '{{creator}} <b>prorated {{type}}</b> due to <b>removal of contract end day</b>',
  RESIGN_DATE_PRORATION_OFF:
    '{{creator}} <b>update {{type}}</b> for <b>{{resignDate}} (proration upon contract end date turned off)</b>',
};
export const auditTextOf = (type: AuditType) => auditTexts[type] ?? updated;
export const FORFEITED_TEXT = '{{creator}} <b>forfeited {{forfeited}} {{type}} balance</b> due to carry forward limit';
