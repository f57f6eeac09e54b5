import {StyleSheet} from 'react-native';
import {timeDisplay, type OrgMomenttz} from '@/core/dates';
import {Text} from '../Text';
import {theme} from '../theme';
import {BreakTime} from './BreakTime';

const {color, fontSizes} = theme;

interface ScheduledBreakDisplayProps {
  /** In minutes. */
  breakDuration?: number | null;
  momenttz: OrgMomenttz;
  defaultColor: string;
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
  breakTimeStartModifiedAfterPublished?: boolean;
  breakTimeEndModifiedAfterPublished?: boolean;
  breakTimeModifiedAfterPublished?: boolean;
  fontSize?: number;
}

/** Shows a break like "60m (12:00-14:00)". The parts that were changed after publishing are turquoise. */
export const ScheduledBreakDisplay = ({
  breakDuration,
  momenttz,
  defaultColor,
  breakTimeStart,
  breakTimeEnd,
  breakTimeStartModifiedAfterPublished,
  breakTimeEndModifiedAfterPublished,
  breakTimeModifiedAfterPublished,
  fontSize = fontSizes.base,
}: ScheduledBreakDisplayProps) => {
  const marked = (isModified = false) => isModified && styles.modified;
  const length = `${breakDuration ?? 0}m`;
  const start = breakDuration && breakTimeStart ? timeDisplay(momenttz(breakTimeStart)) : '';
  const end = timeDisplay(breakTimeEnd ? momenttz(breakTimeEnd) : undefined);
  return (
    <BreakTime text={start ? `${length} (${start}-${end})` : length} size={fontSize} color={defaultColor}>
      <Text style={marked(breakTimeModifiedAfterPublished)}>{length}</Text>
      {start ? (
        <>
          {' ('}
          <Text style={marked(breakTimeStartModifiedAfterPublished)}>{start}</Text>-
          <Text style={marked(breakTimeEndModifiedAfterPublished)}>{end}</Text>)
        </>
      ) : null}
    </BreakTime>
  );
};

const styles = StyleSheet.create({modified: {color: color.turquoise}});
