import {FlatList, StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {DateKey} from '@/core/dates';
import type {User} from '@/model/user';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {CarouselUsers} from '@/store/schedule/assigning/shiftCarousel';
import {getHasClashStatus, sltClashingSlotsByUser} from '@/store/schedule/assigning/weekClashes';
import {type ShiftWithEntities, getDateKeyOfShift} from '@/store/schedule/shifts/shiftSelectors';
import {AvatarCarousel} from './AvatarCarousel';

interface UserSectionProps {
  sectionTitle: string;
  users: readonly User[];
  shift: ShiftWithEntities;
  shiftUsers: CarouselUsers;
  /** The Monday of the shift's week. */
  start: DateKey;
}

/** One row of people who could take the shift. */
export const UserSection = ({sectionTitle, users, shift, shiftUsers, start}: UserSectionProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const clashes = useTypedSelector(state => sltClashingSlotsByUser(state, {dateKey: start}));
  const {assignedUsers, forcedAssignedUsers, availableFTs, availablePTs} = shiftUsers;
  const isAvailable = new Set([...availableFTs, ...availablePTs]);
  const dateKey = getDateKeyOfShift(shift, momenttz);
  return (
    <View>
      <Text style={styles.title}>{sectionTitle}</Text>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={users}
        extraData={shiftUsers}
        keyExtractor={({uid}) => uid}
        windowSize={5}
        renderItem={({item}) => (
          <AvatarCarousel
            user={item}
            shiftId={shift.id}
            dateKey={dateKey}
            start={start}
            assigned={assignedUsers.includes(item.uid)}
            forcedAssigned={forcedAssignedUsers.includes(item.uid)}
            unavailable={!isAvailable.has(item.uid)}
            hasClash={getHasClashStatus(item, shift, clashes)}
          />
        )}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: {marginTop: theme.spacing.tiny, fontSize: theme.fontSizes.milli, color: theme.color.gray1},
});
