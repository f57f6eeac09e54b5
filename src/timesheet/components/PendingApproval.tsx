import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

export const PendingApproval = () => {
  const {t} = useTranslation();
  return <Text style={styles.text}>{t('Pending Approval')}</Text>;
};

const styles = StyleSheet.create({text: {fontSize: theme.fontSizes.milli, color: theme.color.red}});
