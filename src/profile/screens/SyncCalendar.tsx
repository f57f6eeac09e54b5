/*
 * Draws the calendar sync setting from one piece of Redux state and sends every change back as an
 * action. On mount it asks for the calendar id; while `isFetching` is set a loading indicator
 * replaces the page, and without a retrieved answer an empty state does. The switch is derived
 * from the id, so it follows the store and not the tap. How a change ended arrives as
 * `modalToShow`, which picks a builder from a table, and the modal it builds is dispatched.
 */
import {useEffectEvent, useLayoutEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, Switch, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Divider} from '@/common/Divider';
import {useOnConditionListener} from '@/common/hooks/conditionListeners';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {EMPTY_IMAGES, EmptyState} from '@/common/placeholders/EmptyState';
import {LoadingIndicator} from '@/common/placeholders/LoadingIndicator';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import i18n from '@/core/i18n';
import {HelpArticleLinks} from '@/core/webPages';
import {openAddress} from '@/platform/links';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {createCalendar, retrieveCalendarId} from '@/store/profile/actions';
import {sltSyncCalendarState} from '@/store/profile/selectors';
import {ModalToShow} from '@/store/profile/syncCalendar';
import {CalendarLinkBox} from '../components/CalendarLinkBox';

/** Lets users have their shifts copied to a calendar that other apps can show. */
export const SyncCalendar = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {calendarId, isFetching, loadingText, isRetrieved, modalToShow} = useTypedSelector(sltSyncCalendarState);

  // An effect event reads the newest `isFetching` and `dispatch` without being a dependency, so a
  // change of either doesn't run the layout effect again.
  const retrieve = useEffectEvent(() => {
    // Nothing is sent while another request is running, for example when the screen is reopened
    // before an earlier request has ended.
    if (!isFetching) dispatch(retrieveCalendarId.request());
  });
  // asks before the first drawing, which would otherwise show what was known on the last visit
  useLayoutEffect(() => retrieve(), []);

  // A change that ended while the screen was closed opens no modal: the condition also holds for the `undefined` that
  // stands before the first value. The screen itself shows how it ended.
  useOnConditionListener(
    modalToShow,
    value => value !== null,
    () => {
      // `CreatingSuccess` is 0, so a plain truth test would swallow the message of a successful
      // sync. `modalConfigs` is declared further down, which works because this callback runs only
      // after the whole module has been evaluated.
      if (modalToShow !== null) dispatch(modalConfigs[modalToShow]());
    },
  );

  // Loading is tested first: during the first request `isRetrieved` is still false, and the other
  // order would report a failure before there is an answer. Both returns stand below the hooks,
  // which must run in the same order on every render.
  if (isFetching) return <LoadingIndicator loadingText={loadingText} />;
  if (!isRetrieved) return <UnableToRetrieveCalendarState />;

  // The id doubles as the on/off state: a missing or empty one counts as not synced.
  const isSynced = Boolean(calendarId);
  // The new value that the switch passes is ignored, as `isSynced` already tells the direction.
  // Switching on requests a calendar at once; switching off only opens a warning, so if the user
  // backs out the id is unchanged and the switch stays on.
  const onValueChangeHandler = () => {
    dispatch(isSynced ? showModalAction(ModalTypes.DESYNC_CALENDAR_WARNING_MODAL) : createCalendar.request());
  };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.row}>
        <Text style={styles.label}>{t('Sync shifts to other calendars')}</Text>
        <Switch
          accessibilityLabel={t('Sync shifts to other calendars')}
          value={isSynced}
          onValueChange={onValueChangeHandler}
          trackColor={{false: theme.color.gray3, true: theme.color.turquoise}}
        />
      </View>
      {isSynced && (
        <>
          <CalendarLinkBox />
          <TextLink
            text={t('Learn how to setup your calendar here')}
            onPress={() => void openAddress(HelpArticleLinks.SYNC_CALENDAR)}
            style={styles.link}
            textStyle={styles.linkText}
          />
        </>
      )}
      <Text style={styles.explanation}>
        {t(
          'Sync your shifts with popular calendar apps to easily view your Rostiva shifts alongside other plans. This feature supports Google, Apple & Outlook calendar.',
        )}
      </Text>
      <Divider size={1} />
      <BaseTipCard
        type={TipCardType.INFO}
        text={t('Shifts that have already been published before syncing will not be visible. ')}
      />
    </ScrollView>
  );
};

/** The modals that tell how a change of the calendar has ended. */
const modalConfigs: Record<ModalToShow, () => ReturnType<typeof showModalAction>> = {
  // The entries are functions so that the texts are translated when a modal is shown. Plain
  // objects would keep the language that was set when the module was loaded.
  [ModalToShow.CreatingSuccess]: () =>
    showModalAction(ModalTypes.GENERIC_MODAL, {
      title: i18n.t('Calendar successfully synced'),
      description: i18n.t('You can now view your shifts on your calendar apps by adding the url'),
      buttonText: i18n.t('Ok'),
    }),
  // The two modal types name their text differently: `descriptionText` here, `description` in the
  // generic one.
  [ModalToShow.CreatingFailure]: () =>
    showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
      title: i18n.t('Calendar sync failed'),
      descriptionText: i18n.t('Connection Error: Unable to sync at this time. Please try again later'),
      buttonText: i18n.t('Dismiss'),
    }),
  [ModalToShow.DeletingSuccess]: () =>
    showModalAction(ModalTypes.GENERIC_MODAL, {
      title: i18n.t('Calendar successfully desynced'),
      description: i18n.t('Your Rostiva shifts has been removed from your Calendar App'),
      buttonText: i18n.t('Ok'),
    }),
  [ModalToShow.DeletingFailure]: () =>
    showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
      title: i18n.t('Calendar desync failed'),
      descriptionText: i18n.t('Connection Error: Unable to desync at this time. Please try again later'),
      buttonText: i18n.t('Dismiss'),
    }),
};

/**
 * Reached only when no request is running and `isRetrieved` is false. The screen asks again the
 * next time it is mounted.
 */
const UnableToRetrieveCalendarState = () => {
  const {t} = useTranslation();
  return (
    <View style={styles.centred}>
      <EmptyState
        source={EMPTY_IMAGES.CALENDAR}
        title={t('Unable to retrieve')}
        subtitle={t('Oops, we are unable to retrieve your calendar. Contact support or try again later.')}
      />
    </View>
  );
};

/**
 * The styles may stand below the components that use them, because these read `styles` only while
 * rendering, after the module has run to its end.
 */
const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  centred: {flex: 1, justifyContent: 'center'},
  content: {gap: spacing.small, padding: spacing.regular},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.small, minHeight: 44},
  label: {flex: 1, fontFamily: fontFamily.semiBold},
  link: {alignSelf: 'flex-start'},
  linkText: {textAlign: 'left', textDecorationLine: 'underline'},
  explanation: {color: color.gray1},
});
