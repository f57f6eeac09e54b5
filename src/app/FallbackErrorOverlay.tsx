import {ScrollView, StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import i18n from '@/core/i18n';

interface FallbackErrorOverlayProps {
  error: Error;
  retry: () => void;
  goBack?: () => void;
}

/** Shown when a part of the app, or all of it, could not be drawn. It must work without any provider. */
export const FallbackErrorOverlay = ({error, retry, goBack}: FallbackErrorOverlayProps) => (
  <View style={styles.screen} accessibilityRole="alert">
    <Text style={styles.message}>Something went wrong. Please reach out to us for help if the issue persists.</Text>
    <ScrollView style={styles.details}>
      {[error.name, error.message, error.stack].map((line, index) => (
        <Text key={index} style={styles.line}>
          {line}
        </Text>
      ))}
    </ScrollView>
    <TextLink text={i18n.t('Try again')} onPress={retry} />
    {goBack && <TextLink text={i18n.t('Go back')} onPress={goBack} />}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', alignItems: 'center', padding: 24, backgroundColor: theme.color.white},
  message: {textAlign: 'center', marginBottom: 16},
  details: {flexGrow: 0, maxHeight: 200, alignSelf: 'stretch', padding: 8, backgroundColor: theme.color.gray4},
  line: {fontSize: 6, lineHeight: 9},
});
