import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {GestureViewer} from 'react-native-gesture-image-viewer';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconButton} from '../buttons/IconButton';
import {BaseModal} from '../modals/BaseModal';
import {theme} from '../theme';
import {LoadingImage} from './LoadingImage';

interface MultiImageViewerProps {
  imageUrls: readonly {url: string}[];
  isVisible: boolean;
  onClose: () => void;
  initialIndex?: number;
}

/** Shows pictures on the whole screen. A swipe to the side leads to the next one, a swipe down closes the viewer. */
export const MultiImageViewer = ({imageUrls, isVisible, onClose, initialIndex = 0}: MultiImageViewerProps) => {
  const {t} = useTranslation();
  const {top} = useSafeAreaInsets();
  return (
    <BaseModal isVisible={isVisible} closeModal={onClose} modalStyle={styles.screen}>
      <GestureViewer
        data={[...imageUrls]}
        initialIndex={initialIndex}
        renderItem={({url}) => (
          <LoadingImage uri={url} resizeMode="contain" spinnerColor={theme.color.white} style={styles.picture} />
        )}
        dismiss={{threshold: 250}}
        onDismiss={onClose}
      />
      <IconButton
        name="x"
        accessibilityLabel={t('Close')}
        iconStyle={{color: theme.color.white}}
        onPress={onClose}
        style={[styles.close, {top}]}
      />
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  screen: {
    width: '100%',
    maxWidth: '100%',
    height: '100%',
    maxHeight: '100%',
    padding: 0,
    borderRadius: 0,
    backgroundColor: theme.color.black,
  },
  picture: {width: '100%', height: '100%'},
  close: {position: 'absolute', right: theme.spacing.tiny},
});
