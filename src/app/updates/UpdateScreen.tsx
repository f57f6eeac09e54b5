import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {Welcome} from '@/common/pictures/Welcome';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {openRostivaPlayAppStore} from './UpdatePromptModal';

/** Shown instead of an app that is too old. Its texts are not translated, since nothing else of the app is running. */
export const UpdateScreen = () => (
  <View style={styles.screen}>
    <Welcome size={160} />
    <Text role="heading" style={styles.heading}>
      {'Updates In,\nBugs Out!'}
    </Text>
    <Text style={styles.text}>{'To stay updated with Rostiva,\nplease update to the latest version'}</Text>
    <RoundedButton text="LET'S GO" onPress={() => void openRostivaPlayAppStore()} />
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.medium,
    backgroundColor: theme.color.white,
  },
  heading: {textAlign: 'center', fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.giga},
  text: {textAlign: 'center'},
});
