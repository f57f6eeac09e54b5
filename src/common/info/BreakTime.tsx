import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';

interface BreakTimeProps {
  /** The length or the time of the break, like "30m". */
  text: string;
  size?: number;
  color?: string;
  /** The same text, with parts in other colours. */
  children?: ReactNode;
}

/** Shows a break behind a cup. Screen readers say "Break" for it, since "8h 30m" would sound like one time. */
export const BreakTime = ({text, size = 10, color = theme.color.gray1, children = text}: BreakTimeProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.break}>
      <Icon name="coffee" size={size} color={color} />
      <Text accessibilityLabel={`${t('Break')} ${text}`} style={{fontSize: size, color}}>
        {children}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  break: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.micro},
});
