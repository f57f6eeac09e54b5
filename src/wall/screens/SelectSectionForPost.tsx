import {FlatList, StyleSheet} from 'react-native';
import {RadioMark} from '@/common/forms/RadioMark';
import {useGoBack, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {giveAnswer} from '@/store/navigation/answers';
import {WallRoutes} from '@/store/navigation/routes';
import {sltCurrentActiveUserSections} from '@/store/sections/sectionSelectors';

export const ORG_WIDE_OPTION = {id: 'org-wide', name: 'Organisation Wide'};

/** Chooses who sees a post: everybody, or one of the author's sections. */
export const SelectSectionForPost = () => {
  const goBack = useGoBack();
  const {selectedSectionId, answerTo} = useScreenParams(WallRoutes.SELECT_SECTION);
  const sections = useTypedSelector(sltCurrentActiveUserSections);
  const select = (id: string) => () => {
    giveAnswer(answerTo, id);
    goBack();
  };
  return (
    <FlatList
      data={[ORG_WIDE_OPTION, ...sections]}
      keyExtractor={({id}) => id}
      renderItem={({item: {id, name}}) => {
        const isSelected = id === selectedSectionId;
        return (
          <Touchable accessibilityRole="radio" aria-checked={isSelected} onPress={select(id)} style={styles.row}>
            <Text style={styles.name}>{name}</Text>
            <RadioMark isChosen={isSelected} />
          </Touchable>
        );
      }}
    />
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 2,
    borderColor: color.gray4,
  },
  name: {flex: 1},
});
