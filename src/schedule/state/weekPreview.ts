import type {Dispatch, GetState} from '../../app/store';
import {showModal} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {navigationService} from '../../core/navigation';
import {ScheduleRoutes} from '../../core/routes';
import type {Week} from '../../store/entities/weeks';
import {sltCurrentUserSections} from '../../store/selectors/sections';

/** Opens the schedule of a week as a document, once the user has chosen for which sections. */
export const previewWeek =
  ({id, start, status}: Partial<Week>) =>
  (dispatch: Dispatch, getState: GetState) => {
    const handlePreviewSection = (multiOutlet?: true) =>
      navigationService.navigate(ScheduleRoutes.PDF_VIEW, {week: {id, start}, status, multiOutlet});
    const numberOfSections = sltCurrentUserSections(getState()).length;
    return dispatch(showModal(ModalTypes.PREVIEW_PDF_OPTIONS, {numberOfSections, handlePreviewSection}));
  };
