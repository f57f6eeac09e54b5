import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useUnassign} from '@/common/timecard/useUnassign';
import {sltCurrentSectionId} from '@/store/profile/sectionSelectors';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {ShiftSlotDetail, type ShiftSlotParameters} from '../components/ShiftSlotDetail';

/** One person's seat, as the week grid opens it. */
export const ShiftSlotPage = () => {
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<{slot: ShiftSlotParameters}, 'slot'>>();
  const {sectionId} = useTypedCachedSelector(sltShiftSlotById, params);
  const isInSection = useTypedSelector(sltCurrentSectionId) === sectionId;
  const unassign = useEffectEvent(useUnassign(params.shiftSlotId));
  useEffect(() => {
    if (isInSection) navigation.setParams({deleteHandler: () => unassign()} as never);
  }, [navigation, isInSection]);
  return <ShiftSlotDetail {...params} />;
};
