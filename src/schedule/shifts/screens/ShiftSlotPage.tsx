import {DeleteButton} from '@/common/header/DeleteButton';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useUnassign} from '@/common/timecard/useUnassign';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {ShiftSlotDetail} from '../components/ShiftSlotDetail';

/** One person's slot, opened from the week grid. */
export const ShiftSlotPage = () => {
  const params = useScreenParams(ScheduleRoutes.SHIFTSLOT_DETAIL);
  const {sectionId} = useTypedCachedSelector(sltShiftSlotById, params);
  const isInSection = useTypedSelector(sltCurrentSectionId) === sectionId;
  const {unassign, isRemoving} = useUnassign(params.shiftSlotId);
  useHeader({right: isInSection && <DeleteButton isBusy={isRemoving} onPress={unassign} />});
  return <ShiftSlotDetail {...params} />;
};
