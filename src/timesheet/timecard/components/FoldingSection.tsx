import {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';

interface FoldingSectionProps {
  title: string;
  children: ReactNode;
}

/** A section of a timecard. Managers, who read many timecards, can fold it away. */
export const FoldingSection = ({title, children}: FoldingSectionProps) => {
  const mayFold = useTypedSelector(sltIsManagerOrOwner);
  const [isOpen, setIsOpen] = useState(true);
  return (
    <View style={styles.section}>
      <Divider />
      <Touchable
        disabled={!mayFold}
        aria-expanded={isOpen}
        accessibilityRole={mayFold ? 'button' : 'header'}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}
      >
        <Text style={styles.title}>{title}</Text>
        {mayFold && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={theme.color.gray1} />}
      </Touchable>
      {isOpen && children}
    </View>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  section: {gap: spacing.tiny},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44},
  title: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
});
