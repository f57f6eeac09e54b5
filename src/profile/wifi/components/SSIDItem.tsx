import {StyleSheet, View} from 'react-native';
import {CheckBox} from '@/common/forms/CheckBox';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

interface SSIDItemProps {
  SSID: string;
  /** Whether the phone is connected to this network. */
  isConnectedSSID?: boolean;
  /** Leave it out where there is nothing to choose. */
  isChecked?: boolean;
  handleSelectChange?: (SSID: string, isChecked: boolean) => void;
}

/** The row of one Wi-Fi network, with a box to tick where it can be chosen. */
export const SSIDItem = ({SSID, isConnectedSSID, isChecked, handleSelectChange}: SSIDItemProps) => (
  <View style={styles.row}>
    <Text style={styles.name}>
      {SSID || 'Hidden network'}
      {isConnectedSSID && <Text style={styles.connected}> - Connected</Text>}
    </Text>
    {isChecked !== undefined && (
      <CheckBox
        accessibilityLabel={SSID || 'Hidden network'}
        checked={isChecked}
        onPress={checked => handleSelectChange?.(SSID, checked)}
        style={styles.box}
      />
    )}
  </View>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  name: {flex: 1},
  box: {justifyContent: 'flex-end'},
  connected: {color: color.gray2},
});
