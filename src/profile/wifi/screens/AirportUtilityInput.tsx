/*
 * Turns pasted scan data into the input of the screen where networks are selected. The text lives
 * in local state until it is submitted; the parsed result then travels as a route parameter, so
 * nothing is written to the store here.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {TextInput} from '@/common/forms/TextInput';
import {useNavigate} from '@/common/hooks/navigation';
import {ActionBar} from '@/common/layout/ActionBar';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {ProfileRoutes} from '@/store/navigation/routes';
import {readExportedScan} from '@/store/sections/networks';

/**
 * A template literal keeps its line breaks and leading spaces. Indenting these lines to match the
 * code would show up in the placeholder.
 */
const EXAMPLE = `E.g.
SSID, BSS, RSSI, Channel, Time
"Wi-Fi Network 01", "00:11:22:33:44:aa", "-50", "50", "00:00:01"
...`;

/** Takes the result of a scan that was made with another app, as text. */
export const AirportUtilityInput = () => {
  const navigate = useNavigate();
  const [text, setText] = useState('');
  // The text is parsed once on submitting, not on each keystroke. The button is disabled only for
  // empty text, so blanks or unrelated text also reach `readExportedScan`.
  const submit = () => navigate(ProfileRoutes.WIFI_SELECT, {BSSIDsKeyedBySSID: readExportedScan(text)});
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <Text style={styles.title}>Paste the data exported from Airport Utility below</Text>
        <Divider size={1} />
        <TextInput
          multiline
          submitBehavior="blurAndSubmit"
          accessibilityLabel="Paste the data exported from Airport Utility below"
          placeholder={EXAMPLE}
          value={text}
          onChangeText={setText}
          style={styles.input}
        />
        <Divider size={1} />
      </View>
      <ActionBar text="Submit" disabled={!text} onPress={submit} />
    </View>
  );
};

const {color, spacing} = theme;
/**
 * `textAlignVertical` matters on Android, where a tall multiline input would otherwise centre its
 * text vertically.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: color.white},
  content: {flex: 1, padding: spacing.medium},
  title: {marginBottom: spacing.small, textAlign: 'center'},
  input: {height: 200, textAlignVertical: 'top'},
});
