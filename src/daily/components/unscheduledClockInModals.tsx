import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {SectionTag} from '@/common/info/SectionTag';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {Section} from '@/model/section';
import {Findable} from '@/platform/views/Findable';
import {sltCurrentActiveUserSections} from '@/store/sections/sectionSelectors';
import {sltSectionsUserNotIn} from '@/store/timesheet/requests/clockRequestSelectors';

interface CrExistingShiftModalProps {
  closeModal: () => void;
  /** Whether the user is clocked in to the existing shift. Otherwise they have yet to clock in to it. */
  isCheckedIn: boolean;
  /** Continues with the unscheduled clock-in. */
  handleCheckIn: () => void;
}

/** Asks users who already have a shift today whether they want to clock in to another one. */
export const CrExistingShiftModal = ({closeModal, isCheckedIn, handleCheckIn}: CrExistingShiftModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={isCheckedIn ? t("Hey! You're Already Clocked In!") : t('Hey! You have an existing shift!')}
      description={
        isCheckedIn
          ? t(
              "It seems that you're already clocked in to an existing shift. Are you sure you want to clock in to a new shift?",
            )
          : t('It seems that you already have a scheduled shift. Are you sure you want to clock in to a new shift?')
      }
    >
      <RoundedButton long text={t('Back To Daily')} onPress={closeModal} />
      <RoundedButton
        long
        text={t('Clock In to New Shift')}
        status={ButtonStatus.SECONDARY}
        onPress={() => {
          closeModal();
          handleCheckIn();
        }}
        style={styles.newShift}
      />
    </GenericModal>
  );
};

interface CrSelectSectionsModalProps {
  closeModal: () => void;
  next: (section: Section) => void;
}

/** Lets the user choose the section for a clock-in without a scheduled shift. */
export const CrSelectSectionsModal = ({closeModal, next}: CrSelectSectionsModalProps) => {
  const {t} = useTranslation();
  const own = useTypedSelector(sltCurrentActiveUserSections);
  const others = useTypedSelector(sltSectionsUserNotIn);
  const [areOthersShown, setAreOthersShown] = useState(false);

  const toggleOtherSectionsList = () => setAreOthersShown(!areOthersShown);
  const handleOnSelect = (section: Section) => {
    closeModal();
    next(section);
  };
  const rowOf = (section: Section) => (
    <Touchable key={section.id} onPress={() => handleOnSelect(section)} style={styles.row}>
      {section.tag ? <SectionTag label={section.tag} /> : null}
      <Text style={styles.name}>{section.name}</Text>
    </Touchable>
  );

  return (
    <GenericModal closeModal={closeModal} title={t('Clock in to Section')}>
      <View style={styles.row}>
        <Text style={styles.heading}>{t('Your Sections')}</Text>
      </View>
      {own.map(rowOf)}
      <Findable label="OtherSectionsDropdownIcon">
        <Touchable onPress={toggleOtherSectionsList} aria-expanded={areOthersShown} style={styles.row}>
          <Text style={styles.heading}>{t('Other Sections')}</Text>
          <Icon name={areOthersShown ? 'chevron-up' : 'chevron-down'} size={20} color={theme.color.gray1} />
        </Touchable>
      </Findable>
      {areOthersShown && others.map(rowOf)}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  newShift: {marginTop: theme.spacing.mini, borderColor: theme.color.gray3},
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.tiny, minHeight: 48},
  heading: {flex: 1, fontFamily: theme.fontFamily.semiBold},
  name: {flex: 1},
});
