import type {Week} from '@/model/week';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {navigationService} from '@/store/navigation/navigationService';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltCurrentUserSections} from '@/store/sections/sectionSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';

/** Opens the schedule of a week as a document, once the user has chosen for which sections. */
export const previewWeek =
  ({id, start}: Pick<Week, 'id' | 'start'>) =>
  (dispatch: Dispatch, getState: GetState) => {
    const handlePreviewSection = (multiOutlet?: true) =>
      navigationService.navigate(ScheduleRoutes.PDF_VIEW, {week: {id, start}, multiOutlet});
    const numberOfSections = sltCurrentUserSections(getState()).length;
    return dispatch(showModal(ModalTypes.PREVIEW_PDF_OPTIONS, {numberOfSections, handlePreviewSection}));
  };
