import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {EmptySchedule} from '@/common/pictures/EmptySchedule';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getAssigningWeekDate, getDateKey, type DateKey} from '@/core/dates';
import {sltScheduleWeekStart} from '@/store/schedule/grid/viewedWeek';
import {sltCurrentSectionName} from '@/store/sections/sectionSelectors';

interface PublishModalProps {
  closeModal: () => void;
  onPublish?: () => void;
  /** The Monday of the week; by default of the one that the week grid shows. */
  start?: DateKey;
}

/** Asks before a week is published to the staff. */
export const PublishModal = ({closeModal, onPublish, start}: PublishModalProps) => {
  const {t} = useTranslation();
  const currentSectionName = useTypedSelector(sltCurrentSectionName);
  const viewedStart = useTypedSelector(sltScheduleWeekStart);
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Publish shifts for {{ currentSectionName }}?', {currentSectionName})}
      buttonText={t('Publish')}
      buttonPress={onPublish}
    >
      <View style={styles.content}>
        <Text style={styles.week}>{getAssigningWeekDate(start ?? getDateKey(viewedStart))}</Text>
        <EmptySchedule size={160} />
        <Text style={styles.note}>
          {t('Staff will be able to see their upcoming shifts on the Rostiva mobile app.')}
        </Text>
        <Text style={[styles.note, styles.lighter]}>{t('Changes can still be made after publishing.')}</Text>
      </View>
    </GenericModal>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: spacing.mini},
  week: {fontFamily: fontFamily.semiBold},
  note: {textAlign: 'center', color: color.gray1},
  lighter: {color: color.gray2},
});
