import {useIsFocused} from '@react-navigation/native';
import type {Moment} from 'moment';
import {useEffect, useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {screen} from '@/core/analytics';
import {getDateKey, isToday} from '@/core/dates';
import {noop} from '@/core/values';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import {updateStorefrontDate} from '@/store/storefront/actions';
import {sltStorefrontDate} from '@/store/storefront/daySelectors';
import {StoreFrontComponent} from '../components/StoreFrontComponent';
import {useDayLoads} from '../components/useDayLoads';

/** Tells analytics that the board is on the screen, and of which outlet, also when that changes. */
const useRecordedScreen = () => {
  const isFocused = useIsFocused();
  const properties = useTypedSelector(sltOrgAndSectionProperties);
  useEffect(() => {
    if (isFocused) screen('Storefront', properties);
  }, [isFocused, properties]);
};

/** The first screen for people who lead a team: who works on a day, who is late, and which requests wait. */
export const StoreFront = () => {
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const dateKey = useTypedSelector(sltStorefrontDate);
  const date = useMemo(() => momenttz(dateKey), [momenttz, dateKey]);
  const {refresh, ...answer} = useDayLoads(date);
  useRecordedScreen();

  const show = (day: Moment) => {
    const key = getDateKey(day);
    dispatch(updateStorefrontDate(isToday(day, momenttz) ? null : key));
    dispatch(hideModalAction());
    if (key === dateKey) refresh();
  };
  const openCalendar = () =>
    dispatch(
      showModalAction(ModalTypes.DATE_RANGE_PICKER_MODAL, {
        range: false,
        date,
        onDatesChange: ({date: day}) => show(day),
        confirmRange: noop,
      }),
    );
  return (
    <View style={styles.screen}>
      <StoreFrontComponent
        date={date}
        {...answer}
        onDateChange={show}
        onDecreaseDate={() => show(date.clone().subtract(1, 'day'))}
        onIncreaseDate={() => show(date.clone().add(1, 'day'))}
        onRefresh={refresh}
        showModal={openCalendar}
      />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
