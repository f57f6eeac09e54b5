import {useState} from 'react';
import {Image, StyleSheet, View, type ImageResizeMode, type StyleProp, type ViewStyle} from 'react-native';
import {Spinner} from '../placeholders/Spinner';

interface LoadingImageProps {
  uri: string;
  resizeMode?: ImageResizeMode;
  spinnerColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A picture, with a spinner until it has loaded. */
export const LoadingImage = ({uri, resizeMode = 'cover', spinnerColor, style}: LoadingImageProps) => {
  const [endedUri, setEndedUri] = useState('');
  return (
    <View style={[styles.frame, style]}>
      <Image
        source={{uri}}
        resizeMode={resizeMode}
        onLoadEnd={() => setEndedUri(uri)}
        style={StyleSheet.absoluteFill}
      />
      {uri !== endedUri && <Spinner color={spinnerColor} />}
    </View>
  );
};

const styles = StyleSheet.create({frame: {justifyContent: 'center', overflow: 'hidden'}});
