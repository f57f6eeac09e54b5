import {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface AccordionProps {
  title: string;
  /** Shown below the title while the accordion is closed. */
  subtitle?: string;
  defaultOpen?: boolean;
  children?: ReactNode;
}

export const Accordion = ({title, subtitle, defaultOpen = true, children}: AccordionProps) => {
  const [isOpen, setIsOpen] = useState(defaultOpen);
  return (
    <View>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <View style={styles.row}>
          <Text style={styles.title}>{title}</Text>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} />
        </View>
        {!isOpen && subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </Touchable>
      {isOpen && children}
    </View>
  );
};

const {color, fontFamily, fontSizes, fontColors, spacing} = theme;
const styles = StyleSheet.create({
  header: {paddingVertical: spacing.small, paddingHorizontal: spacing.regular},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  title: {flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo, color: color.navy},
  subtitle: {marginTop: 10, lineHeight: 20, color: fontColors.secondary},
});
