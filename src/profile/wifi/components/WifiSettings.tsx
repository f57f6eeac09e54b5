/*
 * Shows the names of a section's registered Wi-Fi networks and lets a manager start over.
 * `Networks` requests the list for its section and then picks one of four views: the names, a
 * spinner, an error line with a retry, or an invitation to add a network. Changing an existing
 * list goes through a modal, which is handed the callback that deletes the section's access
 * points.
 */
import {useCallback, useLayoutEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {ErrorModal} from '@/common/modals/ErrorModal';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {requestPermission} from '@/platform/permissions';
import {getPlatform} from '@/platform/platform';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {ProfileRoutes} from '@/store/navigation/routes';
import {deleteAllAccessPoints} from '@/store/sections/accessPointOperations';
import {fetchAccessPoints} from '@/store/sections/accessPoints';
import {sltCurrentSectionSSIDs} from '@/store/sections/accessPointSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {SSIDItem} from './SSIDItem';

/** Shown when a section has no networks. Leads to the screen that adds the first ones. */
const NoNetworks = withModal(({showModal}: WithModal) => {
  const navigate = useNavigate();
  // The platform is tested first, so on other platforms this function asks for no permission.
  const navigateToAddAP = async () => {
    // Android tells the names of networks only to apps that may know the location
    if (getPlatform() === 'android' && !(await requestPermission('location').catch(() => true))) {
      showModal(ErrorModal, {
        title: 'Allow Rostiva access to your location to set up your Wi-Fi networks',
        subtitle: 'Open Settings to allow location access',
      });
    }
    navigate(ProfileRoutes.WIFI_SETUP);
  };
  return (
    <>
      <View style={styles.row}>
        <Icon name="alert-circle" size={24} color={theme.color.red} />
        <Text>No Registered Network set up</Text>
      </View>
      <Touchable onPress={() => void navigateToAddAP()} style={[styles.row, styles.action]}>
        <Icon name="plus-circle" size={24} color={theme.color.turquoise} />
        <Text style={styles.add}>Add Network</Text>
      </Touchable>
    </>
  );
});

/** Lists the networks of a section. To change them, a manager removes them all and adds them again. */
const Networks = ({sectionId}: {sectionId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // The names are React keys below, so the selector has to give each one only once.
  const names = useTypedSelector(sltCurrentSectionSSIDs);
  const {isUpdating, listError} = useTypedSelector(({entities}) => entities.accessPoints);
  // The function changes only with `dispatch` or `sectionId`, so the effect that depends on it
  // asks again when the section changes but not on every render. `void` matters as well: an effect
  // may return nothing but a cleanup function, and the result of `dispatch` is none. The retry
  // link uses the same function.
  const list = useCallback(() => void dispatch(fetchAccessPoints.request(sectionId)), [dispatch, sectionId]);
  // asks before the first drawing, which would otherwise say that there are no networks
  useLayoutEffect(list, [list]);
  // Opening the modal deletes nothing yet. The deletion is passed along as a callback and happens
  // when the modal calls it.
  const reset = () =>
    dispatch(
      showModalAction(ModalTypes.RESET_NETWORK_MODAL, {
        // The callback keeps the `sectionId` of the render that opened the modal, so the deletion
        // concerns the section that was on show then.
        resetNetworks: () => void dispatch(deleteAllAccessPoints({sectionId})),
      }),
    );
  // Known names come before the spinner and the error line: if a later request is running or has
  // failed, the list from the store stays on screen.
  if (names.length) {
    // `isChecked` is left out, so the rows have no box to tick.
    return (
      <>
        {names.map(name => (
          <SSIDItem key={name} SSID={name} />
        ))}
        <TextLink
          accessibilityRole="button"
          text="Add / Remove Networks"
          onPress={reset}
          textStyle={styles.change}
          style={styles.action}
        />
      </>
    );
  }
  // From here on there are no names. Loading and failure have to be ruled out, in this order,
  // before the page may claim that no network is set up; a retry thus shows the spinner as soon as
  // `isUpdating` is set, even if the old error is still there.
  if (isUpdating) return <Spinner />;
  if (listError) return <NotLoadedLine text={t('This list could not be loaded.')} retry={list} />;
  return <NoNetworks />;
};

/**
 * The heading stands outside `Networks`, so it stays in place while the view below it changes.
 */
export const WifiSettings = ({sectionId}: {sectionId: string}) => (
  <ScrollView style={styles.page}>
    <View style={styles.head}>
      <Typography.LabelL role="heading" color={theme.color.navy}>
        Registered Networks
      </Typography.LabelL>
      <Typography.BodyS>
        Staff can clock in and out of shifts with the following registered Wi-Fi network(s), which is set by scanning
        all of the installed routers in your location.
      </Typography.BodyS>
    </View>
    <Networks sectionId={sectionId} />
  </ScrollView>
);

const {color, fontFamily, spacing} = theme;
/**
 * `row` and `action` are combined for the button that adds a network: the later style wins, so its
 * content is centred while the row's height and gap remain.
 */
const styles = StyleSheet.create({
  page: {flex: 1, paddingHorizontal: spacing.medium, backgroundColor: color.white},
  head: {gap: spacing.tiny, paddingVertical: spacing.regular, borderBottomWidth: 1, borderColor: color.gray4},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny, minHeight: 52},
  action: {justifyContent: 'center', marginTop: spacing.small},
  change: {color: color.red},
  add: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
