/*
 * Shows one toggle button per section, with a count and a link that selects or clears them all.
 * The component holds no selection of its own: each tap hands the whole new list of ids to
 * onChange, and the parent has to pass it back in. An empty list is a legal value to hand over; it
 * brings up the warning here, and the parent has to refuse to submit it.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ToggleButton} from '@/common/buttons/ToggleButton';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import type {Section} from '@/model/section';

interface SectionTagToggleGroupProps {
  sections: readonly Section[];
  /**
   * May hold ids that are not among the sections. They are neither counted nor passed on at the
   * next tap.
   */
  selectedIds: readonly string[];
  onChange: (selectedIds: readonly string[]) => void;
}

/** Chooses the outlets that an availability covers. There must be at least one. */
export const SectionTagToggleGroup = ({sections, selectedIds, onChange}: SectionTagToggleGroupProps) => {
  const {t} = useTranslation();
  const all = sections.map(({id}) => id);
  // Filtering the full list, not selectedIds, puts the ids in the order of the sections and drops
  // unknown or repeated ones. With sections a, b, c and selectedIds c, x, a the result is a, c, so
  // the title counts 2 and isFull is false.
  const selected = all.filter(id => selectedIds.includes(id));
  const isFull = selected.length === all.length;
  const buttonGroupTitle = t('Section(s)');
  return (
    <View>
      <View style={styles.heading}>
        <Text style={styles.title}>
          {t('{{count}} {{buttonGroupTitle}} Selected', {count: selected.length, buttonGroupTitle})}
        </Text>
        <TextLink
          accessibilityRole="button"
          text={isFull ? t('Deselect All') : t('Select All')}
          onPress={() => onChange(isFull ? [] : all)}
        />
      </View>
      {!selected.length && (
        <Text style={styles.warning}>{t('Please select at least one {{buttonGroupTitle}}', {buttonGroupTitle})}</Text>
      )}
      <View style={styles.buttons}>
        {sections.map(({id, name, tag}) => (
          <ToggleButton
            key={id}
            name={id}
            label={tag || name}
            isSelected={selected.includes(id)}
            onPress={() => onChange(selected.includes(id) ? selected.filter(other => other !== id) : [...selected, id])}
          />
        ))}
      </View>
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  heading: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.tiny},
  title: {flexShrink: 1, fontFamily: fontFamily.semiBold},
  warning: {marginBottom: spacing.tiny, color: color.red},
  buttons: {flexDirection: 'row', flexWrap: 'wrap'},
});
