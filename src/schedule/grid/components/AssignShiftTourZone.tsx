import type {ComponentProps} from 'react';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TourZone} from '@/common/tour/TourZone';
import {useAssignShiftAppTour} from '@/common/tour/useAppTour';
import {sltIsAssignShiftAppTourOn} from '@/store/onboarding/selectors';

/** Marks what the tour through the week grid shows at the step with the zone's number. */
export const AssignShiftTourZone = (zone: Omit<ComponentProps<typeof TourZone>, 'isTourGuide'>) => {
  useAssignShiftAppTour(zone.zone);
  const isTourGuide = useTypedSelector(sltIsAssignShiftAppTourOn);
  return <TourZone {...zone} isTourGuide={isTourGuide} />;
};
