import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {GenericModal} from '@/common/modals/GenericModal';
import {OFF_GREY} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {unique} from '@/core/values';
import {sltActiveWogiProductLine} from '@/store/engagement/rewards/rewardSelectors';

/** Stands for no filter. The vendor names the other categories. */
export const ALL_CATEGORIES = 'All categories';

interface RFRRewardSelectCategoryProps {
  closeModal: () => void;
  selectedCategory: string;
  onChangeCategory: (category: string) => void;
}

export const RFRRewardSelectCategory = ({
  closeModal,
  selectedCategory,
  onChangeCategory,
}: RFRRewardSelectCategoryProps) => {
  const {t} = useTranslation();
  const brands = useTypedSelector(sltActiveWogiProductLine);
  const categories = unique([ALL_CATEGORIES, ...brands.map(({catalogName}) => catalogName).filter(Boolean)]);
  return (
    <GenericModal closeModal={closeModal} title={t('Select Category')}>
      {[...categories].sort().map(category => {
        const isSelected = category === selectedCategory;
        return (
          <Touchable
            key={category}
            accessibilityRole="radio"
            accessibilityState={{checked: isSelected}}
            onPress={() => {
              onChangeCategory(category);
              closeModal();
            }}
            style={[styles.row, isSelected && styles.selected]}
          >
            <Text style={styles.text}>{category}</Text>
            {isSelected && <Icon name="check-circle" size={30} color={theme.color.turquoise} />}
          </Touchable>
        );
      })}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: theme.spacing.mini,
    borderRadius: 8,
  },
  selected: {backgroundColor: OFF_GREY},
  text: {flexShrink: 1, fontSize: theme.fontSizes.kilo},
});
