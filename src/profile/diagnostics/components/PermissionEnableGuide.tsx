import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface PermissionEnableGuideProps {
  title: string;
  steps: readonly string[];
  actionText?: string;
  onPress: () => void;
}

/** A card that opens with a tap, and tells how to give the app a missing permission. */
export const PermissionEnableGuide = ({title, steps, actionText, onPress}: PermissionEnableGuideProps) => {
  const {t} = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.card}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.content}>
        <View style={styles.heading}>
          <Text style={styles.title}>{title}</Text>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={color.gray1} />
        </View>
        {isOpen &&
          steps.map(step => (
            <Text key={step} style={styles.step}>
              • {step}
            </Text>
          ))}
      </Touchable>
      {isOpen && <TextLink text={actionText ?? t('Go to Settings')} onPress={onPress} style={styles.action} />}
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  card: {
    marginBottom: spacing.tiny,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
    backgroundColor: color.gray5,
  },
  content: {gap: spacing.tiny, padding: spacing.mini},
  heading: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  title: {flex: 1, fontFamily: fontFamily.semiBold},
  step: {color: color.gray1},
  action: {alignSelf: 'flex-start', paddingHorizontal: spacing.mini},
});
