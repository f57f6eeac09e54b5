/*
 * Shows a static explanation with a drawing and one link, which opens a help article inside the
 * app. It reads nothing from the store and holds no state.
 */
import {Trans, useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {EmptySchedule} from '@/common/pictures/EmptySchedule';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {HelpArticleLinks} from '@/core/webPages';
import {ScheduleRoutes} from '@/store/navigation/routes';

/** Tells managers that none of their sections uses the schedule. */
export const NoScheduledSectionsPage = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  // The address and the title both go to the web view screen as params, so the title is translated
  // here.
  const learn = () =>
    navigate(ScheduleRoutes.WEBVIEW, {uri: HelpArticleLinks.ATTENDANCE_METHODS, title: t('Attendance Methods')});
  // The number in the Trans key is the index of the child: 0 is the text before, 1 the bold Text,
  // 2 the text after. Adding or moving a child shifts these indexes, and the tag in the key and
  // its translations must follow.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.title}>
        {t('Schedule Shift Attendance Method is currently not in use')}
      </Text>
      <TextLink text={t('Learn how to enable Schedule feature')} onPress={learn} textStyle={styles.link} />
      <View style={styles.box}>
        <Text style={styles.boxTitle}>{t('Schedule shift')}</Text>
        <Text style={styles.text}>
          <Trans i18nKey="Schedule staff into <1>varying shifts</1> within and across days and weeks">
            Schedule staff into <Text style={styles.bold}>varying shifts</Text> within and across days and weeks
          </Trans>
        </Text>
      </View>
      <EmptySchedule />
    </ScrollView>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
/**
 * flexGrow lets the page fill a tall screen, so the content is centred, and still scroll when the
 * content is taller.
 */
const styles = StyleSheet.create({
  page: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.regular, padding: spacing.large},
  title: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.mega},
  link: {textDecorationLine: 'underline'},
  box: {gap: spacing.tiny, padding: spacing.regular, borderWidth: 1, borderRadius: 8, borderColor: color.gray3},
  boxTitle: {textAlign: 'center', fontFamily: fontFamily.semiBold},
  text: {textAlign: 'center', color: color.gray1},
  bold: {fontFamily: fontFamily.bold},
});
