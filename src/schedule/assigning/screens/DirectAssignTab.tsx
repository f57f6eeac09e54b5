import {useTranslation} from 'react-i18next';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TabsComponent} from '@/common/layout/TabsComponent';
import {DayOffForm} from '@/common/leave/DayOffForm';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltIsEligibleForAssignShiftAppTour} from '@/store/onboarding/selectors';
import {ExistingShiftList} from '../components/ExistingShiftList';

/** Assigns a shift or leave to a person on one day. */
export const DirectAssignTab = () => {
  const {t} = useTranslation();
  const {userId, dateKey} = useScreenParams(ScheduleRoutes.DIRECT_ASSIGN_TAB);
  const close = useCloseForm();
  const isOnTour = useTypedSelector(sltIsEligibleForAssignShiftAppTour);
  return (
    <TabsComponent
      locked={isOnTour}
      tabs={[
        {heading: t('Shifts'), tabComponent: <ExistingShiftList dateKey={dateKey} userId={userId} />},
        {
          heading: t('Off & Leaves'),
          tabComponent: <DayOffForm dateKey={dateKey} userId={userId} onDone={close} />,
          disabled: isOnTour,
        },
      ]}
    />
  );
};
