import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Button, BUTTON_COLORS, BUTTON_SIZES, BUTTON_STYLES} from '@/common/buttons/Button';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getDateKey} from '@/core/dates';
import {toTwoDecimals} from '@/core/values';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {isManagerOwnerAccess, isNotEmployeeAccess} from '@/store/auth/accessLevels';
import {sltCurrAccessLevel} from '@/store/auth/selectors';
import {sltActualSalesByDate, sltTargetSalesByDate} from '@/store/storefront/daySelectors';
import {WhenSalesKnown} from './WhenSalesKnown';

const {color, fontFamily, fontSizes, spacing} = theme;

interface Figure {
  text: string;
  ink: string;
}
type Format = (amount: number) => string;

const NO_VALUE: Figure = {text: '-----', ink: color.gray2};

/** Sales of 0 look the same as sales that were not entered. */
const formatSalesField = (amount: number | undefined, format: Format): Figure =>
  amount ? {text: format(toTwoDecimals(amount)), ink: color.navy} : NO_VALUE;

const formatVarianceField = (actual: number | undefined, target: number | undefined, format: Format): Figure => {
  if (!actual || !target) return NO_VALUE;
  const variance = toTwoDecimals(actual - target);
  if (!variance) return {text: format(0), ink: color.gray2};
  return variance > 0
    ? {text: `+${format(variance)}`, ink: color.turquoise}
    : {text: `-${format(-variance)}`, ink: color.red};
};

const Value = ({text, ink}: Figure) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.value, {color: ink}]}>
    {text}
  </Text>
);

/** The section's target and actual sales on the day on show, and the difference. */
export const SalesCard = ({date}: {date: Moment}) => (
  <View style={styles.bar}>
    <WhenSalesKnown>
      <Figures date={date} />
    </WhenSalesKnown>
  </View>
);

const Figures = ({date}: {date: Moment}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {getFormattedCurrency} = useCurrencyFormatter();
  const accessLevel = useTypedSelector(sltCurrAccessLevel);
  const dateKey = getDateKey(date);
  const actual = useTypedSelector(sltActualSalesByDate)[dateKey];
  const target = useTypedSelector(sltTargetSalesByDate)[dateKey];
  const format = (amount: number) => getFormattedCurrency(amount, {withSuffix: false});
  const enter = () => dispatch(showModalAction(ModalTypes.INPUT_SALES_MODAL));
  return (
    <View style={styles.figures}>
      <View style={styles.column}>
        <Text style={styles.heading}>{t('Sales Target')}</Text>
        <Value {...formatSalesField(target, format)} />
      </View>
      <Touchable onPress={enter} style={styles.column}>
        <Text style={styles.heading}>{t('Actual Sales')}</Text>
        <View style={styles.editable}>
          <Value {...formatSalesField(actual, format)} />
          {isNotEmployeeAccess(accessLevel) && <Icon name="edit-2" size={14} color={color.navy} />}
        </View>
      </Touchable>
      <View style={styles.column}>
        {isManagerOwnerAccess(accessLevel) && !actual ? (
          <Button
            text={t('Input Sales')}
            size={BUTTON_SIZES.SMALL}
            type={BUTTON_STYLES.SECONDARY}
            color={BUTTON_COLORS.GREY}
            onPress={enter}
            style={styles.input}
            textStyle={styles.inputText}
          />
        ) : (
          <>
            <Text style={styles.heading}>{t('Sales Variance')}</Text>
            <Value {...formatVarianceField(actual, target, format)} />
          </>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 60,
    backgroundColor: color.white,
    boxShadow: '0 -1px 5px rgba(0,0,0,0.2)',
  },
  figures: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro, paddingHorizontal: spacing.tiny},
  column: {flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  heading: {textAlign: 'center', fontSize: fontSizes.nano, color: color.gray1},
  value: {flexShrink: 1, fontFamily: fontFamily.semiBold},
  editable: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  input: {minWidth: 100},
  inputText: {fontSize: fontSizes.milli},
});
