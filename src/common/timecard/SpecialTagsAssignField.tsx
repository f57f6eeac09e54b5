import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {getUpdatedItemsList, sltUnarchivedSpecialTags} from '@/store/timesheet/timecard/specialTagSelectors';
import {IconButton} from '../buttons/IconButton';
import {Divider} from '../Divider';
import {CheckBox} from '../forms/CheckBox';
import {FramedInput} from '../forms/FramedInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {ModalComponent} from '../modals/ModalComponent';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';

/** Whether two selections of tags differ. Their order does not matter. */
export const hasSpecialTagsChanged = (previous: readonly string[] = [], current: readonly string[] = []) =>
  previous.some(id => !current.includes(id)) || current.some(id => !previous.includes(id));

interface SpecialTagsAssignFieldProps {
  ids: readonly string[];
  /** The saved tags. They come back when the user cancels the selection. */
  previousTagIds: readonly string[];
  disabled?: boolean;
  setSpecialTagIds: (ids: readonly string[]) => void;
}

/** Shows the tags of an attendance, and lets a manager select others. */
export const SpecialTagsAssignField = ({
  ids,
  previousTagIds,
  disabled,
  setSpecialTagIds,
}: SpecialTagsAssignFieldProps) => {
  const {t} = useTranslation();
  const tags = getUpdatedItemsList(useTypedSelector(sltUnarchivedSpecialTags), ids);
  const [isOpen, setIsOpen] = useState(false);
  const [query, setQuery] = useState('');
  const close = () => {
    setIsOpen(false);
    setQuery('');
  };
  const without = (id: string) => ids.filter(other => other !== id);
  const found = tags.filter(({name}) => name.toLowerCase().includes(query.trim().toLowerCase()));
  if (disabled && !ids.length) return null;
  return (
    <View style={styles.field}>
      <Divider />
      <Text style={styles.title}>{t('Shift Tags')}</Text>
      <View style={styles.chips}>
        {tags
          .filter(({id}) => ids.includes(id))
          .map(({id, name}) => (
            <View key={id} style={styles.chip}>
              <Text>{name}</Text>
              {!disabled && (
                <IconButton
                  name="x"
                  iconStyle={{fontSize: 16, color: theme.color.gray1}}
                  accessibilityLabel={`${t('Remove')}: ${name}`}
                  onPress={() => setSpecialTagIds(without(id))}
                  style={styles.remove}
                />
              )}
            </View>
          ))}
      </View>
      {!disabled && <TextLink text={t('+ Add Shift Tags')} onPress={() => setIsOpen(true)} style={styles.add} />}
      <ModalComponent
        isVisible={isOpen}
        closeModal={close}
        title={t('Shift Tags')}
        buttonText={t('OK')}
        buttonPress={close}
        secondaryButtonText={t('Cancel')}
        secondaryButtonPress={() => {
          setSpecialTagIds(previousTagIds);
          close();
        }}
      >
        <FramedInput
          value={query}
          onChangeText={setQuery}
          placeholder={t('Search Shift Tags...')}
          style={styles.search}
        >
          <Icon name="search" size={20} color={theme.color.gray2} />
        </FramedInput>
        <View style={styles.choices}>
          {found.map(({id, name, disabled: isTaken}) => (
            <CheckBox
              key={id}
              label={name}
              labelStyle={isTaken && styles.taken}
              checked={ids.includes(id)}
              disabled={isTaken}
              onPress={isChosen => setSpecialTagIds(isChosen ? [...ids, id] : without(id))}
            />
          ))}
        </View>
        {ids.length > 0 && <TextLink text={t('Clear Selection')} onPress={() => setSpecialTagIds([])} />}
      </ModalComponent>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  field: {gap: spacing.tiny},
  title: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: spacing.tiny},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    paddingLeft: spacing.mini,
    paddingRight: spacing.mini,
    borderRadius: 18,
    backgroundColor: color.turquoise2,
  },
  remove: {minWidth: 36, minHeight: 36, marginRight: -spacing.mini},
  add: {alignSelf: 'flex-start'},
  search: {width: '100%'},
  choices: {width: '100%', paddingVertical: spacing.tiny},
  taken: {color: color.gray2},
});
