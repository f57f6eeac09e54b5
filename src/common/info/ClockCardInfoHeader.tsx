import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {CLOCK_REQUEST_STATUS, type ClockRequestStatus} from '@/model/clockRequest';
import {OrgAvatar} from '../avatars/OrgAvatar';
import {Text} from '../Text';
import {theme} from '../theme';
import {SectionTag} from './SectionTag';

/** What a manager decided on a clock request. */
const Status = ({status}: {status?: ClockRequestStatus | null}) => {
  const {t} = useTranslation();
  if (!status) return null;
  return <Text style={[styles.status, status !== CLOCK_REQUEST_STATUS.APPROVED && styles.red]}>{t(status)}</Text>;
};

interface ClockCardInfoHeaderProps {
  orgId: string;
  orgName: string;
  sectionName: string;
  sectionTag: string;
  status?: ClockRequestStatus | null;
  isRequestCard?: boolean;
}

/** The organisation and the section of a shift. */
export const ClockCardInfoHeader = ({
  orgId,
  orgName,
  sectionName,
  sectionTag,
  status,
  isRequestCard = false,
}: ClockCardInfoHeaderProps) => (
  <View style={styles.header}>
    <OrgAvatar orgId={orgId} />
    <View style={styles.names}>
      <Text style={styles.section}>{sectionName || '...'}</Text>
      <Text numberOfLines={1} style={styles.organisation}>
        {orgName || '...'}
      </Text>
    </View>
    <View style={styles.marks}>
      {sectionTag ? <SectionTag label={sectionTag} /> : null}
      {isRequestCard && <Status status={status} />}
    </View>
  </View>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini},
  names: {flex: 1},
  section: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  organisation: {fontSize: fontSizes.milli, color: color.gray1},
  marks: {alignItems: 'center', gap: spacing.micro},
  status: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.milli, color: color.turquoise},
  red: {color: color.red},
});
