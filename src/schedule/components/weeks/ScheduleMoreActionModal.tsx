/*
 * Builds the menu of actions for the viewed week and closes that menu before the chosen action
 * starts. The start of the viewed week becomes a date key, the key finds the week in the store,
 * and the week's id and status decide which options can be pressed. Copying navigates and
 * exporting dispatches at once. Deleting and unpublishing hand their work as a callback to a
 * second modal, and so does the availability request once its own checks have passed.
 */
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {MoreActionsModal} from '../../../common/modals/MoreActionsModal';
import {getDateKey} from '../../../core/dates';
import {showModal} from '../../../core/modal';
import {ModalTypes} from '../../../core/modalTypes';
import {navigationService} from '../../../core/navigation';
import {ScheduleRoutes} from '../../../core/routes';
import {useTypedSelector} from '../../../core/storeAccess';
import {showToast} from '../../../core/toast';
import {WEEK_STATUS} from '../../../store/constants';
import {sltCurrentSectionId} from '../../../store/selectors/sections';
import {unpublishWeek} from '../../state/actions';
import {sltScheduleWeekStart} from '../../state/viewedWeek';
import {deleteWeek} from '../../state/weekOperations';
import {previewWeek} from '../../state/weekPreview';
import {createRequestsForWeek} from '../../state/weekRequests';
import {sltWeekFromDateKey} from '../../state/weekSelectors';

/** What can be done with the week that the grid shows. */
export const ScheduleMoreActionModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const dateKey = getDateKey(useTypedSelector(sltScheduleWeekStart));
  const week = useTypedSelector(state => sltWeekFromDateKey(state, {dateKey}));
  // The defaults cover a week without these fields: an empty `id` is falsy and disables the
  // options that test it, and absent `Shifts` count as none. They do not cover `week` itself being
  // undefined, which would throw here, so the selector has to give an object.
  const {id = '', status, Shifts = []} = week;
  const isPublished = status === WEEK_STATUS.PUBLISHED;

  // A published week is turned down first, whether or not it has shifts. The option is dimmed for
  // such a week but stays pressable, so that a tap leads to this explanation.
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
  // Wraps an action into a press handler. The menu's close call runs before the action, which may
  // itself open the next modal, and the action's result is dropped.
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
            // The callback keeps the `id` and `sectionId` of the render in which the option was
            // pressed, so the confirmation deletes that week even if the grid has since moved on.
            const onDelete = () => void dispatch(deleteWeek(id, sectionId));
            return dispatch(showModal(ModalTypes.DELETE_WEEK_CONFIRM_MODAL, {onDelete}));
          }),
        },
        {
          label: t('Export schedule'),
          iconName: 'share',
          disabled: !id,
          handlePress: after(() => dispatch(previewWeek(week))),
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
