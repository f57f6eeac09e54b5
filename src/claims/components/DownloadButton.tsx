import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {theme} from '@/common/theme';
import {download, shareFromFile} from '@/core/downloads';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {getPayslipFileNameFromUrl} from '@/store/claims/payslipFileName';

interface DownloadButtonProps {
  /** Missing while the payslip has no file yet: the button is disabled. */
  payslipUrl?: string;
  status?: ButtonStatus;
}

/** Fetches a payslip and hands it to the share sheet. */
export const DownloadButton = ({payslipUrl, status = ButtonStatus.GRAY}: DownloadButtonProps) => {
  const {t} = useTranslation();
  const [isDownloading, setIsDownloading] = useState(false);

  const fetchPayslip = async (url: string) => {
    setIsDownloading(true);
    try {
      const {filePath, fileName} = await download(url, getPayslipFileNameFromUrl(url));
      void shareFromFile(filePath, 'pdf', fileName);
    } catch (error) {
      // the error's own text may contain the link to the payslip, which is private
      if (!isCancelled(error)) showToast(t('Your payslip could not be downloaded. Please try again.'), 4000);
    } finally {
      setIsDownloading(false);
    }
  };

  return (
    <RoundedButton
      status={status}
      text={isDownloading ? t('Processing...') : t('Download')}
      iconProps={{name: 'download', size: 16}}
      disabled={isDownloading || !payslipUrl}
      onPress={() => payslipUrl && void fetchPayslip(payslipUrl)}
      style={styles.button}
      fontStyle={styles.text}
    />
  );
};

const styles = StyleSheet.create({
  button: {width: 'auto', minWidth: 130, maxWidth: '50%', paddingHorizontal: 12, borderWidth: 1},
  text: {fontSize: theme.fontSizes.milli},
});
