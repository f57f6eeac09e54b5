import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {useScreenParams} from '@/common/hooks/navigation';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {BasePickerField} from '@/common/pickers/BasePickerField';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayDateDisplayNoYear, momentFromDateKey} from '@/core/dates';
import {DayType} from '@/model/leave';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {giveAnswer} from '@/store/navigation/answers';
import {SharedRoutes} from '@/store/navigation/routes';

/** Chooses how much of each day of a leave is taken. Every choice goes back to the form at once. */
export const ApplicationDayTypeBreakdown = () => {
  const {t} = useTranslation();
  const params = useScreenParams(SharedRoutes.EDIT_LEAVE_DAYS);
  const {answerTo} = params;
  const [days, setDays] = useState(params.days);
  const taken = Object.values(days).filter(({dayType}) => dayType !== DayType.REMOVE);

  const choose = (date: string, dayType: DayType) => {
    const changed = {...days, [date]: {date, dayType}};
    setDays(changed);
    if (answerTo) giveAnswer(answerTo, changed);
  };
  return (
    <FlatList
      style={styles.screen}
      data={Object.values(days)}
      keyExtractor={({date}) => date}
      ListHeaderComponent={
        <BaseTipCard
          type={TipCardType.INFO}
          text={t(
            'Choose "Not Applicable" if leave falls on an off day (e.g. weekend). This will not reduce staff\'s leave balance.',
          )}
        />
      }
      renderItem={({item: {date, dayType}}) => (
        <View style={styles.row}>
          <Text>{dayDateDisplayNoYear(momentFromDateKey(date))}</Text>
          <View style={styles.choice}>
            <BasePickerField
              label={dayDateDisplayNoYear(momentFromDateKey(date))}
              disabled={!answerTo}
              selectedValue={dayType}
              onChange={chosen => choose(date, chosen as DayType)}
              items={Object.fromEntries(
                Object.entries(DayTypeLabel).map(([key, label]) => [
                  key,
                  // at least one day must stay in the leave
                  {label: t(label), disabled: key === DayType.REMOVE && taken.length <= 1},
                ]),
              )}
            />
          </View>
        </View>
      )}
    />
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.small,
    padding: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  choice: {flexShrink: 1, width: 180},
});
