/*
 * Heads the list of weeks with shared icons and, below them, a bar for adding a week or loading
 * earlier ones. `useAddWeek` decides what adding means at the moment of the press, while loading
 * backwards is decided here from `hasPrev`. Both buttons stay visible in all cases.
 */
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {EngagementIconWithBadge} from '@/common/engagement/EngagementIconWithBadge';
import {ButtonBar} from '@/common/header/ButtonBar';
import {NotificationBell} from '@/common/header/NotificationBell';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {showToast} from '@/core/toast';
import {loadPrevWeeks} from '@/store/schedule/weeks/weekListOperations';
import {sltHasPrev} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {SectionHeader, ViewSettingIcon} from '../../components/SectionHeader';
import {useAddWeek} from './useAddWeek';

export const WeekListHeader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const hasPrev = useTypedSelector(sltHasPrev);
  const addWeek = useAddWeek();
  // When no earlier weeks are left, the press is answered with a toast and nothing is dispatched.
  const loadEarlier = () =>
    hasPrev ? void dispatch(loadPrevWeeks()) : showToast(t('You have loaded the earliest week!'));
  return (
    <SectionHeader
      below={
        <ButtonBar
          toolbarItems={[
            {label: t('Add Week'), onClick: addWeek},
            {label: t('Load Earlier'), onClick: loadEarlier},
          ]}
        />
      }
    >
      <ViewSettingIcon />
      <EngagementIconWithBadge />
      <NotificationBell />
    </SectionHeader>
  );
};
