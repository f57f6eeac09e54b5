/*
 * Shows the photos of a clock-in and clock-out, or of the start and end of a break, side by side.
 * ClockRecordPhoto and BreakRecordPhoto work out what to say about an event without a photo, then
 * pass these texts and the proofs to PhotoPair. PhotoPair alone decides whether anything is drawn,
 * and for each box whether it holds the photo or the text.
 */
import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {LoadingImage} from '@/common/files/LoadingImage';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {ClockRecord, ClockRecordType} from '@/model/clockRecord';
import type {BreakRecord} from '@/model/shiftRecord';
import {sltUserById} from '@/store/team/selectors';
import {getFullName, isUnnamed} from '@/store/team/users';
import {clockEvents, type ClockEvent, type Proofs} from './clockEvents';

interface PhotoPairProps {
  proofs: Proofs;
  /** Each event with the text that is shown if it has no photo. */
  events: readonly (readonly [ClockEvent, string])[];
}
/**
 * One photo is enough for both boxes to be drawn: with a photo of the clock-in only, the second
 * box holds the text for the clock-out. Without any photo the result is null, so the texts never
 * stand alone.
 */
const PhotoPair = ({proofs, events}: PhotoPairProps): ReactNode =>
  events.some(([event]) => proofs[event]?.CicoPhoto) ? (
    <View style={styles.row}>
      {events.map(([event, note]) => {
        const photo = proofs[event]?.CicoPhoto;
        return (
          <View key={event} style={styles.box}>
            {photo ? (
              <>
                <LoadingImage uri={photo.attachmentLink} style={styles.photo} />
                <View style={styles.pin}>
                  <Icon name="map-pin" size={16} color={clockEvents[event].color} />
                </View>
              </>
            ) : (
              <Text style={styles.note}>{note}</Text>
            )}
          </View>
        );
      })}
    </View>
  ) : null;

/** The reasons why an event has no photo. The text is empty where no photo was needed. */
const noPhotoTexts: Partial<Record<ClockRecordType, string>> = {
  CLOCK_IN: '',
  CLOCK_OUT: '',
  CLOCK_IN_OVERRIDE: 'Timeclock Adjusted. View clock in details under timecard history.',
  CLOCK_OUT_OVERRIDE: 'Timeclock Adjusted. View clock out details under timecard history.',
  CLOCK_OUT_AUTO: 'Auto clocked out.',
};

interface ClockRecordPhotoProps {
  proofs: Proofs;
  clockInRecord?: Pick<ClockRecord, 'recordType'> | null;
  clockOutRecord?: Pick<ClockRecord, 'recordType'> | null;
}
export const ClockRecordPhoto = ({proofs, clockInRecord, clockOutRecord}: ClockRecordPhotoProps) => {
  const {t} = useTranslation();
  const noteOf = (record: ClockRecordPhotoProps['clockInRecord']) => {
    // The ?? keeps the empty texts of the table, which || would replace. Only a missing record, or
    // a type that the table lacks, gets the last text.
    const text = (record && noPhotoTexts[record.recordType]) ?? 'Not clocked out yet.';
    // An empty text is returned as it is and never reaches t.
    return text && t(text);
  };
  return (
    <PhotoPair
      proofs={proofs}
      events={[
        ['clockIn', noteOf(clockInRecord)],
        ['clockOut', noteOf(clockOutRecord)],
      ]}
    />
  );
};

interface BreakRecordPhotoProps {
  proofs: Proofs;
  breakRecord: Pick<BreakRecord, 'timeStart' | 'timeEnd' | 'endedBy'>;
  /** The person who took the break. */
  userId?: string;
}
export const BreakRecordPhoto = ({proofs, breakRecord, userId}: BreakRecordPhotoProps) => {
  const {t} = useTranslation();
  const {timeEnd, endedBy} = breakRecord;
  // Hooks must run on every render, so the lookup is made even if nobody has ended the break.
  const ender = useTypedCachedSelector(sltUserById, {userId: endedBy ?? ''});
  // The order of the tests matters. An open break comes first, since it has no end to explain. The
  // automatic end comes before the comparison with userId, as it would otherwise be reported as
  // ended by somebody else. The last text is left for a break that the user ended in person.
  const getMissingValidationMessage = () => {
    if (!timeEnd) return t('Break not ended yet');
    if (endedBy === 'Rostiva') return t('Auto Clocked Out');
    if (endedBy !== userId) return t('Break ended by ') + (isUnnamed(ender) ? 'Rostiva Team' : getFullName(ender));
    return t('Timeclock method was different');
  };
  // Both boxes get the same text, but it shows only where the photo is missing: an open break with
  // a photo of its start says in the second box that it has not ended yet.
  const note = getMissingValidationMessage();
  return (
    <PhotoPair
      proofs={proofs}
      events={[
        ['breakStart', note],
        ['breakEnd', note],
      ]}
    />
  );
};

const {color, fontSizes, spacing} = theme;
/**
 * The components above read the styles only when they render, by which time the module has been
 * evaluated, so the definition can stand last.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: spacing.tiny},
  box: {flex: 1, height: 160, justifyContent: 'center', backgroundColor: color.gray5},
  photo: {width: '100%', height: '100%'},
  pin: {
    position: 'absolute',
    right: spacing.tiny,
    bottom: spacing.tiny,
    padding: spacing.micro,
    borderRadius: 12,
    backgroundColor: color.white,
  },
  note: {padding: spacing.mini, textAlign: 'center', fontSize: fontSizes.milli, color: color.gray1},
});
