import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {MoreActionsModal} from '@/common/modals/MoreActionsModal';
import {getDateKey} from '@/core/dates';
import {showToast} from '@/core/toast';
import {WEEK_STATUS} from '@/model/week';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {navigationService} from '@/store/navigation/navigationService';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {unpublishWeek} from '@/store/schedule/actions';
import {createRequestsForWeek} from '@/store/schedule/assigning/shiftRequestOperations';
import {sltScheduleWeekStart} from '@/store/schedule/grid/viewedWeek';
import {deleteWeek} from '@/store/schedule/weeks/weekOperations';
import {previewWeek} from '@/store/schedule/weeks/weekPreview';
import {sltWeekFromDateKey} from '@/store/schedule/weeks/weekSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** The actions for the week that the grid shows. */
export const ScheduleMoreActionModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const dateKey = getDateKey(useTypedSelector(sltScheduleWeekStart));
  const week = useTypedSelector(state => sltWeekFromDateKey(state, {dateKey}));
  const {id = '', status, Shifts = []} = week;
  const isPublished = status === WEEK_STATUS.PUBLISHED;

  const requestAvailability = () => {
    if (isPublished) {
      return dispatch(
        showModal(ModalTypes.ERROR_WARNING_MODAL, {
          title: t('Cannot Request Part Time Availability'),
          descriptionText: t('You cannot request for part time availability on a published week.'),
        }),
      );
    }
    if (!Shifts.length) return showToast(t('Please create at least one shift before requesting'));
    const onRequest = () => void dispatch(createRequestsForWeek(id));
    return dispatch(showModal(ModalTypes.REQUEST_PART_TIME_MODAL, {onRequest}));
  };
  const after = (act: () => unknown) => () => {
    closeModal();
    void act();
  };

  return (
    <MoreActionsModal
      closeModal={closeModal}
      options={[
        {
          label: t('Copy shifts to another week'),
          iconName: 'copy',
          disabled: !id,
          handlePress: after(() => navigationService.navigate(ScheduleRoutes.COPY_WEEK_FORM)),
        },
        {
          label: t('Delete whole week'),
          iconName: 'trash',
          disabled: !id,
          handlePress: after(() => {
            const onDelete = () => void dispatch(deleteWeek(id, sectionId));
            return dispatch(showModal(ModalTypes.DELETE_WEEK_CONFIRM_MODAL, {onDelete}));
          }),
        },
        {
          label: t('Export schedule'),
          iconName: 'share',
          disabled: !id,
          handlePress: after(() => dispatch(previewWeek({id, start: dateKey}))),
        },
        {
          label: t('Request part time availability'),
          iconName: 'clock',
          disabled: !id,
          isDimmed: !id || isPublished,
          handlePress: after(requestAvailability),
        },
        {
          label: t('Unpublish Week'),
          iconName: 'slash',
          disabled: !isPublished,
          handlePress: after(() => {
            const onUnpublish = () => dispatch(unpublishWeek.request({weekId: id}));
            return dispatch(showModal(ModalTypes.UNPUBLISH_WEEK_MODAL, {onUnpublish}));
          }),
        },
      ]}
    />
  );
};
