import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useIsToday} from '@/common/hooks/useIsToday';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BaseCard} from '@/common/info/BaseCard';
import {ClockCardInfoHeader} from '@/common/info/ClockCardInfoHeader';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dateDisplayNoYear, longDayLongDateDisplayNoYear} from '@/core/dates';
import {CLOCK_REQUEST_STATUS, type ClockRequest} from '@/model/clockRequest';
import {makeMomenttzByOrgId} from '@/store/profile/orgTime';
import {getOrgNameById} from '@/store/profile/selectors';
import {sltSectionById} from '@/store/sections/sectionSelectors';
import {getBreakDuration} from '@/store/timesheet/requests/clockRequestSelectors';
import {getOngoingBreakRecord} from '@/store/timesheet/timecard/breaks';
import {ButtonRow} from './ButtonRow';
import {cardStyles} from './cardStyles';
import {CardOrganisation} from './cardTime';
import {BreakInDisplay, TimeInDisplay} from './clockTimes';
import {ShiftFieldContent} from './entryRows';

/** Takes the place of the buttons when the manager has refused the request. */
const RejectContent = () => {
  const {t} = useTranslation();
  return (
    <View style={styles.rejected}>
      <Icon name="frown" size={48} color={color.gray2} />
      <Text style={styles.explanation}>{t('Contact your manager for more information')}</Text>
    </View>
  );
};

interface ClockRequestCardProps {
  clockRequest: ClockRequest;
  onClock: () => void;
  onBreak: () => void;
  /** The organisation that the user has chosen in the app. The request may belong to another one. */
  currOrgId?: string;
  changeOrg: (orgId: string) => void;
  shouldShowShiftNotes: boolean;
}

/** Shows a clock-in without a scheduled shift, which a manager has to approve. */
export const ClockRequestCard = ({
  clockRequest,
  onClock,
  onBreak,
  currOrgId,
  changeOrg,
  shouldShowShiftNotes,
}: ClockRequestCardProps) => {
  const {t} = useTranslation();
  const {id, organisationId: orgId, sectionId, status, ClockInRecord, ClockOutRecord, BreakRecords} = clockRequest;
  const section = useTypedCachedSelector(sltSectionById, {sectionId});
  const orgName = useTypedCachedSelector(getOrgNameById, {orgId});
  const momenttz = useTypedCachedSelector(makeMomenttzByOrgId, {orgId});
  const day = momenttz(ClockInRecord?.createdAt);
  const isOfToday = useIsToday(day, momenttz);
  // only the outlets of the organisation on show are loaded. Whoever has clocked in at another one must still see it
  if (!section && orgId === currOrgId) return null;

  const sectionName = section?.name ?? '';
  const ongoingBreak = getOngoingBreakRecord(BreakRecords);
  const isRejected = status === CLOCK_REQUEST_STATUS.REJECTED;
  return (
    <CardOrganisation value={orgId}>
      <BaseCard style={cardStyles.card}>
        <View style={cardStyles.body}>
          <ClockCardInfoHeader
            isRequestCard
            orgId={orgId}
            orgName={orgName}
            sectionName={sectionName}
            sectionTag={section?.tag ?? ''}
            status={status}
          />
          <View style={cardStyles.rule} />
          <View style={styles.day}>
            <Icon name="calendar" size={20} />
            <Text style={styles.dayText}>
              {isOfToday ? t('Today, {{date}}', {date: dateDisplayNoYear(day)}) : longDayLongDateDisplayNoYear(day)}
            </Text>
          </View>
          {isRejected ? (
            <RejectContent />
          ) : (
            <>
              <ButtonRow
                isClockRequest
                ids={[id]}
                sectionName={sectionName}
                clockInRecord={ClockInRecord}
                clockOutRecord={ClockOutRecord}
                breakTimeStart={ongoingBreak ? momenttz(ongoingBreak.timeStart) : undefined}
                onClock={onClock}
                onBreak={onBreak}
              />
              <View style={cardStyles.times}>
                <TimeInDisplay clockRecord={ClockInRecord} />
                <TimeInDisplay checkOut clockRecord={ClockOutRecord} />
                <BreakInDisplay breakDuration={getBreakDuration(clockRequest)} exceededBreak={false} />
              </View>
            </>
          )}
        </View>
        {shouldShowShiftNotes && !isRejected && (
          <ShiftFieldContent
            clockRequestId={id}
            isInSameOrg={orgId === currOrgId}
            changeOrgFn={() => changeOrg(orgId)}
          />
        )}
      </BaseCard>
    </CardOrganisation>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  day: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  dayText: {flexShrink: 1, fontFamily: fontFamily.bold},
  rejected: {alignItems: 'center', gap: spacing.tiny, paddingVertical: spacing.tiny},
  explanation: {textAlign: 'center', color: color.gray1},
});
