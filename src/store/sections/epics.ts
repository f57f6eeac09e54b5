import {isAnyOf} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import i18n from '@/core/i18n';
import {showToast} from '@/core/toast';
import {showOrgDetails} from '@/store/profile/actions';
import {answerFlow, requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import * as actions from './actions';
import {sltCurrentSectionId, sltCurrentUserSectionIds, sltDefaultSectionId} from './sectionSelectors';

const {fetchSections, updateSection} = actions;

const fetchSectionsFlow = requestFlow(fetchSections, 'inOrder', ({sections}) => sections.list());

const updateSectionFlow = answerFlow(updateSection, 'inOrder', async ({sections}, section) => {
  await sections.update(section);
  return [updateSection.success(), showOrgDetails.request()];
});

/** Shows the first of the user's sections until they choose one, and after somebody has taken them out of that. */
const showOwnSectionFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(fetchSections.success, actions.listSectionUsers.success, actions.deleteSectionUsers.success)),
    filter(() => !sltCurrentUserSectionIds(state$.value).includes(sltCurrentSectionId(state$.value))),
    map(() => sltDefaultSectionId(state$.value)),
    filter(sectionId => sectionId !== undefined),
    map(sectionId => actions.changeCurrentSection(sectionId)),
  );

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
  showOwnSectionFlow,
  changeCurrentSectionFlow,
  toastFailures(updateSection),
);
