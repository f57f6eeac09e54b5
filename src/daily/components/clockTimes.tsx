import type {ReactNode} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {durationDisplayElseDash, timeDisplay} from '@/core/dates';
import {showToast} from '@/core/toast';
import {getInteger} from '@/core/values';
import type {ClockRecord} from '@/model/clockRecord';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import {isOverride} from '@/store/timesheet/timecard/clockRecordSelectors';
import {useCardMomenttz} from './cardTime';

const {color, fontFamily, fontSizes} = theme;

interface BaseDisplayProps {
  label: ReactNode;
  text: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One of the columns with recorded times at the foot of a card. */
const BaseDisplay = ({label, text, labelStyle, style, textStyle}: BaseDisplayProps) => (
  <View style={[styles.column, style]}>
    <Text style={[styles.label, labelStyle]}>{label}</Text>
    <Text style={[styles.value, textStyle]}>{text}</Text>
  </View>
);

/** "HH:mm" in the organisation's time zone. */
const useTime = (time?: string | null) => {
  const momenttz = useCardMomenttz();
  return timeDisplay(time ? momenttz(time) : undefined);
};

interface TimeInDisplayProps {
  clockRecord?: ClockRecord | null;
  isLate?: boolean;
  checkOut?: boolean;
}

export const TimeInDisplay = ({clockRecord, isLate = false, checkOut = false}: TimeInDisplayProps) => {
  const {t} = useTranslation();
  return (
    <BaseDisplay
      label={checkOut ? t('Out') : isLate ? t('Late') : t('In')}
      text={useTime(clockRecord?.time)}
      labelStyle={isLate && styles.red}
      textStyle={isOverride(clockRecord) && styles.turquoise}
    />
  );
};

interface BreakInDisplayProps {
  /** In minutes. */
  breakDuration?: number;
  exceededBreak: boolean;
}

export const BreakInDisplay = ({breakDuration, exceededBreak}: BreakInDisplayProps) => {
  const {t} = useTranslation();
  return (
    <BaseDisplay
      label={t('Break')}
      text={durationDisplayElseDash(breakDuration === undefined ? undefined : getInteger(breakDuration), 'm')}
      style={styles.ruled}
      textStyle={exceededBreak && styles.red}
    />
  );
};

/** A requested time. A press tells that the manager has yet to decide on it. */
const PendingDisplay = ({label, time, explanation}: {label: ReactNode; time?: string | null; explanation: string}) => (
  <Pressable onPressIn={() => showToast(explanation)} style={styles.pending}>
    <BaseDisplay label={label} text={useTime(time)} textStyle={styles.red} />
  </Pressable>
);

export const EditAttendanceRequestDisplay = ({label, clockTime}: {label: string; clockTime?: string | null}) => {
  const {t} = useTranslation();
  return (
    <PendingDisplay
      label={
        <>
          {label} <Text style={styles.red}>({t('PENDING')})</Text>
        </>
      }
      time={clockTime}
      explanation={t('Edit attendance request is pending approval from your manager.')}
    />
  );
};

export const WorkMoreRequestDisplay = ({workMoreRequest: {status, time}}: {workMoreRequest: WorkMoreRequest}) => {
  const {t} = useTranslation();
  return (
    <PendingDisplay
      label={
        <Trans
          t={t}
          i18nKey="OUT <1>({{status}})</1>"
          values={{status: t(status)}}
          components={{1: <Text style={styles.red} />}}
        />
      }
      time={time}
      explanation={t('Work More request sent successfully. Time out is pending approval from your manager.')}
    />
  );
};

const styles = StyleSheet.create({
  column: {flex: 1, alignItems: 'center'},
  ruled: {borderLeftWidth: 1, borderColor: color.gray4},
  label: {
    textAlign: 'center',
    textTransform: 'uppercase',
    fontFamily: fontFamily.semiBold,
    fontSize: fontSizes.milli,
    color: color.gray1,
  },
  value: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.mega},
  pending: {flex: 1.2},
  turquoise: {color: color.turquoise},
  red: {color: color.red},
});
