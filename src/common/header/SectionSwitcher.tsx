import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ALL_SECTIONS} from '@/model/section';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrentSection} from '@/store/sections/sectionSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {SectionTag} from '../info/SectionTag';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface SectionSwitcherProps {
  /** Only sections with a schedule can be chosen. */
  isSchedulePage?: boolean;
  /** Archived sections are listed separately. */
  isStorePage?: boolean;
}

/** Shows the current section. A press lets the user switch to another one. */
export const SectionSwitcher = ({isSchedulePage, isStorePage}: SectionSwitcherProps) => {
  const dispatch = useDispatch();
  const {id, tag, name} = useTypedSelector(sltCurrentSection);
  if (id === ALL_SECTIONS) return <View style={styles.switcher} />;
  const choose = () =>
    dispatch(showModalAction(ModalTypes.SWITCH_SECTION_MODAL, {withAllOption: false, isSchedulePage, isStorePage}));
  return (
    <Touchable onPress={choose} style={styles.switcher}>
      <SectionTag label={tag ?? undefined} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Icon name="chevron-down" size={20} color={theme.color.navy} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  switcher: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.micro, minHeight: 44},
  name: {flexShrink: 1, fontFamily: theme.fontFamily.semiBold, fontSize: theme.fontSizes.kilo},
});
