import type {ComponentProps} from 'react';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TourZone} from '@/common/tour/TourZone';
import {useAssignShiftAppTour} from '@/common/tour/useAppTour';
import {sltIsAssignShiftAppTourOn} from '@/store/onboarding/selectors';

/** Marks a part of the week grid that the tour explains. The number of the zone is the step of the tour. */
export const AssignShiftTourZone = (zone: Omit<ComponentProps<typeof TourZone>, 'isTourGuide'>) => {
  useAssignShiftAppTour(zone.zone);
  const isTourGuide = useTypedSelector(sltIsAssignShiftAppTourOn);
  return <TourZone {...zone} isTourGuide={isTourGuide} />;
};
