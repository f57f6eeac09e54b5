import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {ColorlessShop, ShopWithStars} from '@/common/pictures/shops';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {noop} from '@/core/values';
import {HelpArticleLinks} from '@/core/webPages';
import {AttendanceMethods} from '@/model/section';
import {openAddress} from '@/platform/links';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltCurrentSection} from '@/store/sections/sectionSelectors';
import {getFullName} from '@/store/team/users';

interface FileTextLinkProps {
  articleLink: string;
  /** The size of the icon. */
  size?: number;
  text?: string;
}
/** Opens an article of the help centre. */
const FileTextLink = ({articleLink, size = 14, text}: FileTextLinkProps) => {
  const {t} = useTranslation();
  return (
    <Touchable accessibilityRole="link" onPress={() => void openAddress(articleLink).catch(noop)} style={styles.link}>
      <Icon name="file-text" size={size} color={theme.color.turquoise} />
      <Text style={styles.linkText}>{text ?? t('Learn more')}</Text>
    </Touchable>
  );
};

/** Replaces a day without shifts and requests, or the days of a section that is deactivated. */
export const StoreEmptyState = () => {
  const {t} = useTranslation();
  const fullName = getFullName(useTypedSelector(sltCurrUser));
  const {isArchived, attendanceMethod} = useTypedSelector(sltCurrentSection);
  const whyEmpty = () => {
    if (isArchived) {
      return (
        <>
          <Text style={styles.title}>{t('This section has been deactivated.')}</Text>
          <Text style={styles.text}>{`${t('You cannot schedule staff or clock in')}\n${t('to this section.')}`}</Text>
          <FileTextLink articleLink={HelpArticleLinks.DEACTIVATING_SECTION} />
        </>
      );
    }
    if (attendanceMethod === AttendanceMethods.AUTO_APPROVE) {
      return (
        <>
          <Text style={styles.title}>{t('No activities happening... yet')}</Text>
          <Text style={styles.text}>{t('Get your staff to clock in to track their attendance')}</Text>
        </>
      );
    }
    return (
      <>
        <Text style={styles.title}>{t('No activities scheduled... yet')}</Text>
        <Text style={styles.text}>{`${t('Start planning your schedule!')}\n${t("Let's liven things up!")}`}</Text>
      </>
    );
  };
  return (
    <View style={styles.block}>
      <Text style={styles.greeting}>{t('Hi {{fullName}}', {fullName})}</Text>
      <Text style={styles.text}>{t("It's a brand new day!")}</Text>
      {isArchived ? <ColorlessShop size={180} /> : <ShopWithStars />}
      {whyEmpty()}
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  block: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.tiny},
  greeting: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.mega},
  title: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  text: {maxWidth: '75%', textAlign: 'center', color: color.gray1},
  link: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro, minHeight: 44},
  linkText: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
