import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {IconButton} from '@/common/buttons/IconButton';
import {Divider} from '@/common/Divider';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import {buildConfig} from '@/platform/buildConfig';
import {copyToClipboard} from '@/platform/clipboard';
import {sltCalendarId} from '@/store/profile/selectors';

/** Shows the address that calendar apps subscribe to. It goes nowhere else: whoever has it reads the user's shifts. */
export const CalendarLinkBox = () => {
  const {t} = useTranslation();
  const address = `${buildConfig.CALENDAR_URL}/calendar/ical/${useTypedSelector(sltCalendarId)}/public/basic.ics`;
  const copyLink = async () => {
    await copyToClipboard(address);
    showToast(t('Calendar url copied!'));
  };
  return (
    <View style={styles.box}>
      <Typography.LabelM>{t('Calendar url')}</Typography.LabelM>
      <View style={styles.row}>
        <View style={styles.address}>
          <Text selectable>{address}</Text>
        </View>
        <IconButton
          name="copy"
          accessibilityLabel={t('Copy')}
          iconStyle={{fontSize: 20, color: theme.color.navy}}
          onPress={() => void copyLink()}
        />
      </View>
      <Divider size={1} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {gap: theme.spacing.micro},
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.tiny},
  address: {flex: 1},
});
