import {useState} from 'react';
import {Image, StyleSheet, View, type ImageResizeMode, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '../Icon';
import {Spinner} from '../placeholders/Spinner';
import {theme} from '../theme';

interface LoadingImageProps {
  uri: string;
  resizeMode?: ImageResizeMode;
  spinnerColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A picture, with a spinner until it has loaded. A sign takes its place if it can't be loaded. */
export const LoadingImage = ({uri, resizeMode = 'cover', spinnerColor, style}: LoadingImageProps) => {
  const [endedUri, setEndedUri] = useState('');
  const [failedUri, setFailedUri] = useState('');
  return (
    <View style={[styles.frame, style]}>
      <Image
        source={{uri}}
        resizeMode={resizeMode}
        onError={() => setFailedUri(uri)}
        onLoadEnd={() => setEndedUri(uri)}
        style={StyleSheet.absoluteFill}
      />
      {uri === failedUri ? (
        <Icon name="image" size={32} color={theme.color.gray3} style={styles.failed} />
      ) : (
        uri !== endedUri && <Spinner color={spinnerColor} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {justifyContent: 'center', overflow: 'hidden'},
  failed: {alignSelf: 'center'},
});
