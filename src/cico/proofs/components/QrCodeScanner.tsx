import {StyleSheet, useWindowDimensions, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {CameraPreview} from '@/common/camera/CameraPreview';
import {theme} from '@/common/theme';

/** Marks where the code should be held. */
const QrOverlay = () => (
  <Svg style={StyleSheet.absoluteFill} viewBox="0 0 100 100" aria-hidden>
    <Path
      d="M20 34V24a4 4 0 0 1 4-4h10M66 20h10a4 4 0 0 1 4 4v10M80 66v10a4 4 0 0 1-4 4H66M34 80H24a4 4 0 0 1-4-4V66"
      stroke={theme.color.turquoise}
      strokeWidth={2}
      strokeLinecap="round"
      fill="none"
    />
  </Svg>
);

interface QrCodeScannerProps {
  /** Called again and again for as long as a code is seen. */
  onScanned: (text: string) => void;
}

/** Shows what the back camera sees, in the proportions of its pictures. On a short screen it shrinks to leave room. */
export const QrCodeScanner = ({onScanned}: QrCodeScannerProps) => {
  const {width} = useWindowDimensions();
  return (
    <View style={[styles.preview, {height: (width * 4) / 3}]}>
      <CameraPreview onQrCode={onScanned}>
        <QrOverlay />
      </CameraPreview>
    </View>
  );
};

const styles = StyleSheet.create({
  preview: {flexShrink: 1, overflow: 'hidden', backgroundColor: theme.color.black},
});
