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
  const [ended, setEnded] = useState({uri: '', hasFailed: false});
  return (
    <View style={[styles.frame, style]}>
      <Image
        source={{uri}}
        resizeMode={resizeMode}
        onLoad={() => setEnded({uri, hasFailed: false})}
        onError={() => setEnded({uri, hasFailed: true})}
        style={StyleSheet.absoluteFill}
      />
      {uri !== ended.uri && <Spinner color={spinnerColor} />}
      {uri === ended.uri && ended.hasFailed && (
        <Icon name="image" size={32} color={theme.color.gray3} style={styles.failed} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {justifyContent: 'center', overflow: 'hidden'},
  failed: {alignSelf: 'center'},
});
