/*
 * Draws a folding section with the map, photos and legends that belong to a clock-in, a clock-out
 * and a break. The validations of these records are first gathered into one object keyed by event,
 * and the map, the photos and the legends all read from it. A notice about times replaced by a
 * manager closes the section. Without proof for at least one event nothing is drawn, and the
 * notice is left out too.
 */
import {useMemo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {CLOCK_RECORD_TYPES, ValidatableType, type ClockRecord} from '@/model/clockRecord';
import type {BreakRecord} from '@/model/shiftRecord';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {clockEvents, hasProof, type ClockEvent, type Proofs} from './clockEvents';
import {BreakRecordPhoto, ClockRecordPhoto} from './ClockPhotos';
import {ClockRecordMap} from './ClockRecordMap';
import {FoldingSection} from './FoldingSection';

const IconLegend = ({proofs, events}: {proofs: Proofs; events: readonly ClockEvent[]}) => {
  const {t} = useTranslation();
  // Only events with proof get an entry. Its colour comes from clockEvents, as do those of the
  // pins on the map and the photos, so a change there keeps them alike.
  const marked = events.filter(event => hasProof(proofs[event]));
  return marked.length ? (
    <View style={styles.legend}>
      {marked.map(event => (
        <View key={event} style={styles.entry}>
          <Icon name="map-pin" size={16} color={clockEvents[event].color} />
          <Text style={styles.small}>{t(clockEvents[event].label)}</Text>
        </View>
      ))}
    </View>
  ) : null;
};

type ShownRecord = Pick<ClockRecord, 'recordType' | 'time' | 'CicoValidation'> | null;
const {CLOCK_IN_OVERRIDE, CLOCK_OUT_OVERRIDE} = CLOCK_RECORD_TYPES;

/** Tells that a manager has replaced the recorded times. */
const useNotice = (clockIn?: ShownRecord, clockOut?: ShownRecord) => {
  const {t} = useTranslation();
  const isManager = useTypedSelector(sltIsManagerOrOwner);
  // Both records have to be overrides, so there is no notice if only one of them was replaced. The
  // return stands below the hooks because they must run on every render.
  if (clockIn?.recordType !== CLOCK_IN_OVERRIDE || clockOut?.recordType !== CLOCK_OUT_OVERRIDE) return '';
  // One remaining time is enough to speak of an adjustment: a clock-in at 9:00 with an empty
  // clock-out counts as adjusted.
  if (clockIn.time || clockOut.time) {
    return isManager
      ? t('Time clock has been adjusted. You can still view them under timecard history.')
      : t('Time clock has been adjusted. Previous records can still be viewed by managers and owners.');
  }
  // Neither override has a time here, which is told as a reset.
  return isManager
    ? t('Time clock has been reset. You can still view them under timecard history.')
    : t('Time clock has been reset.');
};

interface ClockRecordMoreDetailsProps {
  clockInRecord?: ShownRecord;
  clockOutRecord?: ShownRecord;
  breakRecord?: Pick<BreakRecord, 'timeStart' | 'timeEnd' | 'endedBy' | 'CicoValidation'>;
  /** The person who clocked. */
  userId?: string;
}

/** Shows the places and photos that prove the clock-in, the clock-out and the breaks. */
export const ClockRecordMoreDetails = ({
  clockInRecord,
  clockOutRecord,
  breakRecord,
  userId,
}: ClockRecordMoreDetailsProps) => {
  const {t} = useTranslation();
  // Called before the early return below, so that the order of hooks stays the same when there is
  // no proof.
  const notice = useNotice(clockInRecord, clockOutRecord);
  // Memoised because ClockRecordMap works out its pins and region anew for each new proofs object.
  // This helps only as long as the parent passes the same record objects.
  const proofs = useMemo((): Proofs => {
    // A break keeps the proofs of its start and end in one list, so they are told apart by type,
    // and the first match counts. Without a break both are undefined.
    const ofBreak = (type: ValidatableType) =>
      breakRecord?.CicoValidation?.find(({validatableType}) => validatableType === type);
    return {
      clockIn: clockInRecord?.CicoValidation,
      clockOut: clockOutRecord?.CicoValidation,
      breakStart: ofBreak(ValidatableType.BREAK_IN_RECORD),
      breakEnd: ofBreak(ValidatableType.BREAK_OUT_RECORD),
    };
  }, [clockInRecord, clockOutRecord, breakRecord]);
  // The object has its four keys even where a record is missing, so hasProof is also called with
  // undefined.
  if (!Object.values(proofs).some(hasProof)) return null;
  return (
    <FoldingSection title={t('More Details')}>
      <ClockRecordMap proofs={proofs} />
      <ClockRecordPhoto proofs={proofs} clockInRecord={clockInRecord} clockOutRecord={clockOutRecord} />
      <IconLegend proofs={proofs} events={['clockIn', 'clockOut']} />
      {breakRecord && <BreakRecordPhoto proofs={proofs} breakRecord={breakRecord} userId={userId} />}
      <IconLegend proofs={proofs} events={['breakStart', 'breakEnd']} />
      {notice ? <Text style={styles.small}>{notice}</Text> : null}
    </FoldingSection>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  legend: {flexDirection: 'row', gap: spacing.small},
  entry: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  small: {fontSize: fontSizes.milli, color: color.gray1},
});
