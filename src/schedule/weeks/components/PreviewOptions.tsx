import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Icon} from '@/common/Icon';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface PreviewOptionsProps {
  closeModal: () => void;
  /** With a single section, "All sections" is not offered. */
  numberOfSections: number;
  handlePreviewSection: (multiOutlet?: true) => void;
}

/** Chooses whose schedule to preview: that of this section, or of all. */
export const PreviewOptions = ({closeModal, numberOfSections, handlePreviewSection}: PreviewOptionsProps) => {
  const {t} = useTranslation();
  const row = (text: string, multiOutlet?: true) => (
    <Touchable
      onPress={() => {
        closeModal();
        handlePreviewSection(multiOutlet);
      }}
      style={styles.row}
    >
      <Text style={styles.text}>{text}</Text>
      <Icon name="chevron-right" size={20} color={theme.color.gray2} />
    </Touchable>
  );
  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Preview Schedule')}>
      {row(t('This section'))}
      {numberOfSections > 1 && row(t('All sections'), true)}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderBottomWidth: 2,
    borderColor: theme.color.gray4,
  },
  text: {flex: 1},
});
