/*
 * Draws the header of one week: its date range as title, a menu for deletion and a toolbar with
 * filter, shift, preview and publish tools. The start day comes from the route, and everything
 * else about the week is read from the store, so a changed status alters tools and colour at once.
 * Deleting and publishing both go through a modal first.
 */
import {useTranslation} from 'react-i18next';
import {LayoutAnimation} from 'react-native';
import {useDispatch} from 'react-redux';
import {BaseHeader} from '@/common/header/BaseHeader';
import {useNavigate, useScreenParams, useStack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getWeekRangeYearString} from '@/core/dates';
import {WEEK_STATUS} from '@/model/week';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {sltIsFilterActive, sltIsFilterOpen} from '@/store/schedule/weeks/weekDetailFilter';
import {deleteWeek} from '@/store/schedule/weeks/weekOperations';
import {previewWeek} from '@/store/schedule/weeks/weekPreview';
import {sltIsPublishing, sltWeekWithEntities} from '@/store/schedule/weeks/weekSelectors';
import {sltCurrentSection} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {usePublishWeek} from './usePublishWeek';
import {getWeekColors} from './weekColors';
import {wrapBetweenDays} from './wrapBetweenDays';

export const WeekDetailHeader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const {isFocused, popToTop} = useStack();
  const params = useScreenParams(ScheduleRoutes.WEEKDETAIL);
  // Only this key is taken from the route; the selector below turns it into the stored week with
  // its entities.
  const dateKey = params.week.start;
  const week = useTypedSelector(state => sltWeekWithEntities(state, {dateKey}));
  const section = useTypedSelector(sltCurrentSection);
  const isOpen = useTypedSelector(sltIsFilterOpen);
  const isActive = useTypedSelector(sltIsFilterActive);
  const {id = '', status} = week;
  const publish = usePublishWeek();
  const isPublishing = useTypedSelector(sltIsPublishing);

  // Runs as the modal's `onDelete`. The screen is left only after the deletion has reported
  // success, so a failed one keeps the user on the week.
  const remove = async () => {
    const isGone = await dispatch(deleteWeek(id, section.id));
    // the user may have left this screen while the week was being deleted
    if (isGone && isFocused()) popToTop();
  };
  const toggleFilter = () => {
    // Must come before the dispatch: it animates the next layout change, which is the one the
    // toggled filter causes.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    dispatch(weekDetailActions.toggleFilter(!isOpen));
  };
  // Publish is appended only while the week is being assigned, so a published week gets three
  // tools instead of four. Without a status the whole list is replaced by an empty one further
  // down, and `isPublishing` disables the button to prevent a second request.
  const tools = [
    {label: t('Filter'), icon: 'filter' as const, open: isOpen, active: isActive, onClick: toggleFilter},
    {label: t('Add Shift'), onClick: () => navigate(ScheduleRoutes.CREATE_SHIFT_FORM, {week})},
    {label: t('Preview'), onClick: () => void dispatch(previewWeek({id, start: dateKey}))},
    ...(status === WEEK_STATUS.ASSIGNING
      ? [{label: t('Publish'), disabled: isPublishing, onClick: () => publish(id, dateKey)}]
      : []),
  ];
  return (
    <BaseHeader
      backButtonPresent
      title={wrapBetweenDays(getWeekRangeYearString(dateKey))}
      sectionTag={section.tag ?? undefined}
      menuItems={[
        {
          label: t('Delete Week'),
          // Opens the confirmation only; `remove` waits in the modal's props until the user
          // agrees.
          onClick: () =>
            void dispatch(showModal(ModalTypes.DELETE_WEEK_CONFIRM_MODAL, {onDelete: () => void remove()})),
        },
      ]}
      toolbarItems={status ? tools : []}
      toolbarColor={getWeekColors(status).accentColor}
    />
  );
};
