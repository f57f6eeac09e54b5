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

/** A card that folds away under its title. */
export const BaseListCard = ({title, defaultOpen = true, children}: BaseListCardProps) => {
  const [isOpen, setIsOpen] = useState(defaultOpen);
  return (
    <View style={styles.card}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
      </Touchable>
      {isOpen && children}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {borderRadius: 5, backgroundColor: theme.color.white, boxShadow: '0 1px 3px rgba(0,0,0,0.2)'},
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
