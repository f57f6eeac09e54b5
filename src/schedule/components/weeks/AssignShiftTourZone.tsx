import type {ComponentProps} from 'react';
import {TourZone} from '../../../common/tour/TourZone';
import {useAssignShiftAppTour} from '../../../common/tour/useAppTour';
import {useTypedSelector} from '../../../core/storeAccess';
import {sltIsAssignShiftAppTourOn} from '../../../onboarding/state/selectors';

/** Marks what the tour through the week grid shows at the step with the zone's number. */
export const AssignShiftTourZone = (zone: Omit<ComponentProps<typeof TourZone>, 'isTourGuide'>) => {
  useAssignShiftAppTour(zone.zone);
  const isTourGuide = useTypedSelector(sltIsAssignShiftAppTourOn);
  return <TourZone {...zone} isTourGuide={isTourGuide} />;
};
