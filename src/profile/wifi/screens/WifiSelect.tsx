import {useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useCloseForm, useScreenParams, useStack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useWifi} from '@/common/hooks/useWifi';
import {ActionBar} from '@/common/layout/ActionBar';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {by} from '@/core/values';
import {getPlatform} from '@/platform/platform';
import {ProfileRoutes} from '@/store/navigation/routes';
import {bulkCreateAccessPoints} from '@/store/sections/accessPointOperations';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {SSIDItem} from '../components/SSIDItem';

/** How many screens the set-up has, this one included. On iPhones the scan is pasted in a screen of its own. */
const SCREENS = {android: 2, ios: 3};

/** Lets a manager choose with which of the networks that were found the staff can clock in. */
export const WifiSelect = () => {
  const dispatch = useDispatch<Dispatch>();
  const {popTo} = useStack();
  const close = useCloseForm();
  const {BSSIDsKeyedBySSID} = useScreenParams(ProfileRoutes.WIFI_SELECT);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const {wifiName} = useWifi();
  const [decided, setDecided] = useState<Readonly<Record<string, boolean>>>({});
  const [isSending, setIsSending] = useState(false);

  // until the manager decides, only the network that the phone is connected to is chosen
  const isChosen = (SSID: string) => decided[SSID] ?? SSID === wifiName;
  const names = Object.keys(BSSIDsKeyedBySSID).sort(by(SSID => Number(SSID !== wifiName)));
  const chosen = Object.fromEntries(Object.entries(BSSIDsKeyedBySSID).filter(([SSID]) => isChosen(SSID)));

  const addAccessPoints = async () => {
    setIsSending(true);
    if (await dispatch(bulkCreateAccessPoints({accessPoints: chosen, sectionId}))) close(SCREENS[getPlatform()]);
    setIsSending(false);
  };
  return (
    <View style={styles.page}>
      <Text style={styles.title}>Select all the Wi-Fi networks that your staff can use to clock in and clock out</Text>
      <FlatList
        data={names}
        extraData={[decided, wifiName]}
        keyExtractor={SSID => SSID}
        style={styles.list}
        renderItem={({item}) => (
          <SSIDItem
            SSID={item}
            isConnectedSSID={item === wifiName}
            isChecked={isChosen(item)}
            handleSelectChange={(SSID, isChecked) => setDecided(held => ({...held, [SSID]: isChecked}))}
          />
        )}
      />
      <View style={styles.again}>
        <Text style={styles.question}>Can't find your network?</Text>
        <TextLink text="Set up again" onPress={() => popTo(ProfileRoutes.SETTINGS_SECTION_TIMECLOCK)} />
      </View>
      <ActionBar
        text="Confirm"
        disabled={!Object.keys(chosen).length}
        isBusy={isSending}
        onPress={() => void addAccessPoints()}
      />
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: color.white},
  title: {padding: spacing.medium, borderBottomWidth: 1, borderColor: color.gray4},
  list: {flex: 1, paddingHorizontal: spacing.medium},
  again: {alignItems: 'center', padding: spacing.small},
  question: {color: color.gray2},
});
