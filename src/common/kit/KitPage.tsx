import {ScrollView, StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';
import {ContextModalRoot, ModalProvider} from '../contextModal';
import {ErrorToast} from '../ErrorToast';
import {ErrorWarningModal} from '../ErrorWarningModal';
import {useAppFonts} from '../fonts';
import {GenericModal} from '../GenericModal';
import {ModalRoot} from '../ModalRoot';
import {TextModal} from '../TextModal';
import {ToastHost} from '../ToastHost';
import {specimens} from './specimens';

const Sections = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {Object.entries(specimens).map(([name, States]) => (
      <View key={name} style={styles.section} testID={`kit-${name}`}>
        <Typography.LabelS role="heading">{name}</Typography.LabelS>
        <States />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: theme.color.white},
  content: {padding: 16, gap: 24},
  section: {gap: 12},
});

const components = {ERROR_WARNING_MODAL: ErrorWarningModal, GENERIC_MODAL: GenericModal, TEXT_MODAL: TextModal};
export const KitPage = () => {
  useAppFonts();
  return (
    <ModalProvider>
      <ModalRoot components={components} />
      <ErrorToast />
      <ContextModalRoot />
      <Sections />
      <ToastHost />
    </ModalProvider>
  );
};
