import type {ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import type {PictureProps} from '../pictures/drawing';
import {EmptyBox} from '../pictures/EmptyBox';
import {EmptyCalendar} from '../pictures/EmptyCalendar';
import {EmptyCheck} from '../pictures/EmptyCheck';
import {EmptySchedule} from '../pictures/EmptySchedule';
import {Text} from '../Text';
import {theme} from '../theme';

export const EMPTY_IMAGES = {
  DEFAULT: EmptyBox,
  CALENDAR: EmptyCalendar,
  SCHEDULE: EmptySchedule,
  CHECK: EmptyCheck,
};

interface EmptyStateProps {
  title?: string;
  subtitle: string;
  source: ComponentType<PictureProps>;
  showButton?: boolean;
  buttonText?: string;
  onPress?: () => void;
}

/** A picture with a text, shown instead of an empty list. */
export const EmptyState = ({
  title,
  subtitle,
  source: Picture,
  showButton = false,
  buttonText = '',
  onPress,
}: EmptyStateProps) => (
  <View style={styles.block}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <Picture />
    <Text style={styles.subtitle}>{subtitle}</Text>
    {showButton && <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={buttonText} onPress={onPress} />}
  </View>
);

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: spacing.regular,
    paddingVertical: spacing.regular,
    paddingHorizontal: spacing.large,
  },
  title: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: 18, color: color.gray1},
  subtitle: {maxWidth: 280, textAlign: 'center', color: color.gray1},
});
