import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Findable} from '@/platform/views/Findable';
import {IconButton} from '../buttons/IconButton';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface CameraControlsProps {
  /** The camera can't take a picture now. */
  isBusy: boolean;
  onSnap: () => void;
  onSwitch: () => void;
}

/** The shutter, and a button that switches to the phone's other camera. */
export const CameraControls = ({isBusy, onSnap, onSwitch}: CameraControlsProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.controls}>
      <View style={styles.side} />
      <Findable label="SnapButton">
        <Touchable accessibilityLabel={t('Take Photo')} disabled={isBusy} onPress={onSnap} style={styles.ring}>
          <View style={[styles.shutter, isBusy && styles.busy]} />
        </Touchable>
      </Findable>
      <View style={styles.side}>
        <IconButton name="repeat" accessibilityLabel={t('Switch camera')} onPress={onSwitch} />
      </View>
    </View>
  );
};

const {color} = theme;
const styles = StyleSheet.create({
  controls: {flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', justifyContent: 'center'},
  side: {flex: 1, alignItems: 'center'},
  ring: {width: 60, height: 60, padding: 4, borderWidth: 3, borderRadius: 30, borderColor: color.turquoise},
  shutter: {flex: 1, borderRadius: 30, backgroundColor: color.turquoise},
  busy: {backgroundColor: color.gray3},
});
