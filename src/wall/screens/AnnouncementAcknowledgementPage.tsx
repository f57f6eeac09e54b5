import {useCallback, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {SectionList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {NotLoaded} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import type {AnnouncementRecipient} from '@/model/announcement';
import {sltHasEnded} from '@/store/app/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {showAnnouncement} from '@/store/wall/actions';
import {
  sltAcknowledgedByAnnouncementId,
  sltAnnouncementCountById,
  sltUnacknowledgedByAnnouncementId,
} from '@/store/wall/announcementSelectors';
import {AcknowledgedCount} from '../components/AcknowledgedCount';
import {ExportAckReportButton} from '../components/ExportAckReportButton';
import {UserRow} from '../components/UserRow';

/** Who has acknowledged an announcement, and who has not. */
export const AnnouncementAcknowledgementPage = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {announcementId} = useScreenParams(ProfileRoutes.ACKNOWLEDGEMENTS);
  useHeader({right: <ExportAckReportButton announcementId={announcementId} />});
  const acknowledged = useTypedCachedSelector(sltAcknowledgedByAnnouncementId, {announcementId});
  const unacknowledged = useTypedCachedSelector(sltUnacknowledgedByAnnouncementId, {announcementId});
  const total = useTypedCachedSelector(sltAnnouncementCountById, {announcementId})?.total ?? Infinity;
  const hasEnded = useTypedSelector(state => sltHasEnded(state, showAnnouncement.request.type));
  const [isOpen, setIsOpen] = useState(false);
  const load = useCallback(() => void dispatch(showAnnouncement.request(announcementId)), [dispatch, announcementId]);
  useLoadWhenShown(load);
  // the feed knows of the user's own row only
  const isMissing = acknowledged.length + unacknowledged.length < total;
  return (
    <View style={styles.screen}>
      <View style={[styles.row, styles.line]}>
        <Icon name="check-circle" size={22} color={theme.color.turquoise} />
        <AcknowledgedCount announcementId={announcementId} />
      </View>
      {isMissing ? (
        hasEnded ? (
          <NotLoaded text={t('This list could not be loaded.')} retry={load} />
        ) : (
          <Spinner />
        )
      ) : (
        <SectionList
          sections={[
            {key: 'acknowledged', data: acknowledged},
            {key: 'unacknowledged', data: isOpen ? unacknowledged : []},
          ]}
          keyExtractor={({id}) => id}
          renderItem={({item}) => <AcknowledgementListItem recipient={item} />}
          windowSize={5}
          stickySectionHeadersEnabled={false}
          renderSectionHeader={({section: {key}}) =>
            key === 'unacknowledged' ? (
              <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[styles.row, styles.line]}>
                <Typography.LabelM color={theme.color.navy} style={styles.title}>
                  {t('Unacknowledged')}
                </Typography.LabelM>
                <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} />
              </Touchable>
            ) : null
          }
        />
      )}
    </View>
  );
};

const AcknowledgementListItem = ({recipient}: {recipient: AnnouncementRecipient}) => (
  <View style={styles.row}>
    <UserRow userId={recipient.userId} time={recipient.acknowledgedAt} />
  </View>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 2,
    borderColor: color.gray4,
  },
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: spacing.tiny},
  title: {flex: 1},
});
