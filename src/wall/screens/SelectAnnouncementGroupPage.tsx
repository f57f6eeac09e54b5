import {useState, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {ToggleButton} from '@/common/buttons/ToggleButton';
import {Divider} from '@/common/Divider';
import {CheckBox} from '@/common/forms/CheckBox';
import {HeaderBackButton} from '@/common/header/headerButtons';
import {useHeader} from '@/common/header/useHeader';
import {useGoBack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {ActionBar} from '@/common/layout/ActionBar';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {CONTRACT_TYPES} from '@/model/user';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {
  setAnnouncementForm,
  setAnnouncementFormSectionIds,
  updateAnnouncementFormContractTypes,
  updateAnnouncementFormSectionIds,
} from '@/store/profile/actions';
import {sltAnnouncementForm} from '@/store/profile/selectors';
import {sltCurrentActiveUserSections} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';

const contractTypes = [
  {name: CONTRACT_TYPES.PARTTIME, label: 'Part Time'},
  {name: CONTRACT_TYPES.FULLTIME, label: 'Full Time'},
] as const;

/** Chooses who gets an announcement. The back arrow of the header undoes what was changed here. */
export const SelectAnnouncementGroupPage = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const goBack = useGoBack();
  const sections = useTypedSelector(sltCurrentActiveUserSections);
  const form = useTypedSelector(sltAnnouncementForm);
  const {currContractTypes, currSectionIds} = form;
  const isAllChosen = currSectionIds.length === sections.length;

  const [initialForm] = useState(form);
  const resetToInitialFormState = () => {
    dispatch(setAnnouncementForm(initialForm));
    goBack();
  };
  useHeader({left: <HeaderBackButton onPress={resetToInitialFormState} />});

  const selectAll = () => dispatch(setAnnouncementFormSectionIds(isAllChosen ? [] : sections.map(({id}) => id)));
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Heading icon="users" text={t('Select contract type')}>
          <IconButton
            name="info"
            small
            accessibilityLabel={t('Information')}
            onPress={() => void dispatch(showModal(ModalTypes.ANNOUNCEMENT_INFO_MODAL))}
          />
        </Heading>
        <View style={styles.choices}>
          {contractTypes.map(({name, label}) => (
            <ToggleButton
              key={name}
              name={name}
              label={label}
              isSelected={currContractTypes.includes(name)}
              onPress={() => dispatch(updateAnnouncementFormContractTypes(name))}
            />
          ))}
        </View>
        <Divider />
        <Heading icon="home" text={t('Select sections')}>
          <CheckBox
            checked={isAllChosen}
            onPress={selectAll}
            label={isAllChosen ? t('Deselect All') : t('Select All')}
            style={styles.all}
          />
        </Heading>
        <View style={styles.choices}>
          {sections.map(({id, name, tag}) => (
            <ToggleButton
              key={id}
              name={id}
              label={tag || name}
              isSelected={currSectionIds.includes(id)}
              onPress={() => dispatch(updateAnnouncementFormSectionIds(id))}
            />
          ))}
        </View>
      </ScrollView>
      <ActionBar text={t('Save')} disabled={!currSectionIds.length || !currContractTypes.length} onPress={goBack} />
    </View>
  );
};

const Heading = ({icon, text, children}: {icon: IconName; text: string; children: ReactNode}) => (
  <View style={styles.heading}>
    <Icon name={icon} size={22} />
    <Typography.LabelM role="heading" color={theme.color.navy} style={styles.text}>
      {text}
    </Typography.LabelM>
    {children}
  </View>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  content: {padding: spacing.small, gap: spacing.tiny},
  heading: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny, minHeight: 44},
  text: {flex: 1},
  all: {flexDirection: 'row-reverse'},
  choices: {flexDirection: 'row', flexWrap: 'wrap'},
});
