import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {CheckBox} from '@/common/forms/CheckBox';
import {Icon} from '@/common/Icon';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {RadioRow} from '../../components/RadioRow';

interface ExportModalProps {
  closeModal: () => void;
  shareCSV: () => void;
  sharePDF: (withHours: boolean) => void;
}

/** Chooses the file format in which a schedule is shared. */
export const ExportModal = ({closeModal, shareCSV, sharePDF}: ExportModalProps) => {
  const {t} = useTranslation();
  const [exportType, setExportType] = useState<'PDF' | 'CSV'>('PDF');
  const [withHours, setWithHours] = useState(false);
  const row = (type: typeof exportType, icon: 'file-text' | 'grid') => (
    <RadioRow label={type} isSelected={exportType === type} onPress={() => setExportType(type)}>
      <Icon name={icon} size={24} color={theme.color.gray1} />
      <Text>{type}</Text>
    </RadioRow>
  );
  return (
    <GenericModal
      closeModal={closeModal}
      title={t('Export as')}
      buttonText={t('EXPORT')}
      buttonPress={() => (exportType === 'CSV' ? shareCSV() : sharePDF(withHours))}
    >
      {row('PDF', 'file-text')}
      <CheckBox
        checked={withHours}
        label={t('with work hours')}
        onPress={checked => {
          setWithHours(checked);
          setExportType('PDF');
        }}
        style={{marginLeft: theme.spacing.large}}
      />
      {row('CSV', 'grid')}
    </GenericModal>
  );
};
