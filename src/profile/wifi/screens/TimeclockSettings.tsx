/*
 * Chooses what the timeclock page shows: the networks of the current section or one of two
 * notices. The choice is derived from the store on each render, so a switch to another section
 * takes effect without further code. Both notices share one component, which adds a link that
 * opens a help article in the web view screen.
 */
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useHeader} from '@/common/header/useHeader';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SectionTag} from '@/common/info/SectionTag';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {WEB_APP_ADDRESS, HelpArticleLinks} from '@/core/webPages';
import {ProfileRoutes} from '@/store/navigation/routes';
import {isWifiSection, sltCurrentSection, sltHasNoWifiSections} from '@/store/sections/sectionSelectors';
import {WifiSettings} from '../components/WifiSettings';

/** The networks of the current section. If its staff don't clock in by Wi-Fi, a notice says so instead. */
export const TimeclockSettings = () => {
  const {t} = useTranslation();
  const section = useTypedSelector(sltCurrentSection);
  const hasNoWifiSections = useTypedSelector(sltHasNoWifiSections);
  useHeader({right: <SectionTag clickable isWifiPage />});
  // Tested before the current section, because the last notice advises switching to a different
  // section, which is of no use when none of them clocks in by Wi-Fi.
  if (hasNoWifiSections) {
    return <Notice text={t('Wi-Fi Timeclock is not in use by any sections in your organization')} />;
  }
  // When `section.id` changes, `WifiSettings` requests the networks of the new section by itself.
  if (isWifiSection(section)) return <WifiSettings sectionId={section.id} />;
  return (
    <Notice
      text={t(
        'Current section does not have Wifi Timeclock setting enabled. Please switch to a different section to set up its access points.',
      )}
    />
  );
};

const Notice = ({text}: {text: string}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const explain = () =>
    navigate(ProfileRoutes.WEBVIEW, {
      title: t('Section: Timeclock Settings'),
      uri: HelpArticleLinks.SECTION_TIMECLOCK_SETTINGS,
    });
  // The English sentence is itself the translation key, so changing a word here means changing the
  // key in the translations too. A translation has to keep the `<2>` tags, which match the key 2
  // in `components` and carry the press handler, and `{{webApp}}`, which is filled from `values`.
  return (
    <View style={styles.page}>
      <Text style={styles.notice}>{text}</Text>
      <Text style={styles.suggestion}>
        <Trans
          t={t}
          i18nKey="To change your timeclock method, log into {{webApp}}. Find out more <2>here</2>."
          values={{webApp: WEB_APP_ADDRESS}}
          components={{2: <Text onPress={explain} style={styles.link} />}}
        />
      </Text>
    </View>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  page: {flex: 1, justifyContent: 'center', gap: spacing.regular, padding: spacing.large, backgroundColor: color.white},
  notice: {textAlign: 'center', fontSize: fontSizes.kilo},
  suggestion: {textAlign: 'center', color: color.gray1},
  link: {color: color.gray1, textDecorationLine: 'underline'},
});
