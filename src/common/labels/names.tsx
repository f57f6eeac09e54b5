import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type TextStyle} from 'react-native';
import {isAllDay, timeToFromDiffDisplay} from '@/core/dates';
import {HelpArticleLinks} from '@/core/webPages';
import type {DayAvailability} from '@/model/dayAvailability';
import {openAddress} from '@/platform/links';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getRoles, sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';

interface Styled {
  style?: StyleProp<TextStyle>;
}

export const RoleName = ({roleId, style}: Styled & {roleId: string}) => (
  <Text numberOfLines={1} style={style}>
    {useTypedSelector(getRoles)[roleId]?.name ?? ''}
  </Text>
);
export const UserName = ({userId, style}: Styled & {userId: string}) => (
  <Text style={style}>{getFullName(useTypedSelector(state => sltUserByIdOrCurrUser(state, {userId})))}</Text>
);

/** When a part-timer can work. */
export const UserDayAvailabilityText = ({
  dayAvailability,
}: {
  dayAvailability: Pick<DayAvailability, 'availabilityRange'>;
}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [start, end] = dayAvailability.availabilityRange;
  return (
    <View style={styles.row}>
      <View style={styles.dot} />
      <TextLink
        text={
          isAllDay(dayAvailability, momenttz)
            ? t('Available all day')
            : t('Available from {{timeDiff}}', {timeDiff: timeToFromDiffDisplay(momenttz(start), momenttz(end))})
        }
        onPress={() => void openAddress(HelpArticleLinks.SCHEDULING_PART_TIMERS)}
        textStyle={styles.availability}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: theme.color.turquoise},
  availability: {color: theme.color.navy, textDecorationLine: 'underline'},
});
