import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import i18n from '@/core/i18n';
import {showToast} from '@/core/toast';
import {showOrgDetails} from '@/store/profile/actions';
import {answerFlow, requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import * as actions from './actions';
import {sltCurrentUserSectionIds} from './sectionSelectors';

const {fetchSections, updateSection} = actions;

const fetchSectionsFlow = requestFlow(fetchSections, 'inOrder', ({sections}) => sections.list());

const updateSectionFlow = answerFlow(updateSection, 'inOrder', async ({sections}, section) => {
  await sections.update(section);
  return [updateSection.success(), showOrgDetails.request()];
});

const changeCurrentSectionFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.changeCurrentSectionAttempt.match),
    map(({payload: sectionId}) => {
      if (sltCurrentUserSectionIds(state$.value).includes(sectionId)) return actions.changeCurrentSection(sectionId);
      showToast(i18n.t('User does not belong to section {{sectionId}}', {sectionId}));
      return actions.changeCurrentSectionFailure();
    }),
  );

export const sectionEpics = combineEpics(
  fetchSectionsFlow,
  updateSectionFlow,
  changeCurrentSectionFlow,
  toastFailures(updateSection),
);
