import {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface BaseListCardProps {
  title: string;
  defaultOpen?: boolean;
  children?: ReactNode;
}

interface ListCardTitleProps {
  title: string;
  isOpen: boolean;
  onPress: () => void;
}

export const ListCardTitle = ({title, isOpen, onPress}: ListCardTitleProps) => (
  <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.header}>
    <Text style={styles.title}>{title}</Text>
    <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
  </Touchable>
);

/** A card that folds away under its title. */
export const BaseListCard = ({title, defaultOpen = true, children}: BaseListCardProps) => {
  const [isOpen, setIsOpen] = useState(defaultOpen);
  return (
    <View style={styles.card}>
      <ListCardTitle title={title} isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && children}
    </View>
  );
};

interface ListCardPartProps {
  isFirst?: boolean;
  isLast?: boolean;
  children?: ReactNode;
}

/**
 * A part of a card that is too long to be drawn at once: a list draws its parts, one below the other. Where two parts
 * meet, both end beyond what can be seen of them, so that neither shows its corners and the shadow of its edge.
 */
export const ListCardPart = ({isFirst, isLast, children}: ListCardPartProps) => (
  <View style={[styles.window, isFirst && styles.roomAbove, isLast && styles.roomBelow]}>
    <View style={[styles.card, !isFirst && styles.openAbove, !isLast && styles.openBelow]}>{children}</View>
  </View>
);

const HIDDEN = 8;
const styles = StyleSheet.create({
  card: {borderRadius: 5, backgroundColor: theme.color.white, boxShadow: '0 1px 3px rgba(0,0,0,0.2)'},
  window: {overflow: 'hidden', paddingHorizontal: theme.spacing.regular},
  roomAbove: {paddingTop: theme.spacing.mini},
  roomBelow: {paddingBottom: theme.spacing.mini},
  openAbove: {marginTop: -HIDDEN, paddingTop: HIDDEN},
  openBelow: {marginBottom: -HIDDEN, paddingBottom: HIDDEN},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingVertical: theme.spacing.tiny,
    paddingHorizontal: theme.spacing.small,
  },
  title: {flexShrink: 1, fontFamily: theme.fontFamily.bold},
});
