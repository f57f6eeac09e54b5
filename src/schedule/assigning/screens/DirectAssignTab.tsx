import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {useCloseForm} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TabsComponent} from '@/common/info/TabsComponent';
import {DayOffForm} from '@/common/leave/DayOffForm';
import type {DateKey} from '@/core/dates';
import {sltIsEligibleForAssignShiftAppTour} from '@/store/onboarding/selectors';
import {ExistingShiftList} from '../components/ExistingShiftList';

/** Puts a person on a day: into a shift, or on leave. */
export const DirectAssignTab = () => {
  const {t} = useTranslation();
  const {userId, dateKey} = useRoute<RouteProp<{assign: {userId: string; dateKey: DateKey}}, 'assign'>>().params;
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
