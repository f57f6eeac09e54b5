/*
 * Connects two requests for special tags with their endpoints: one endpoint function is handed
 * over as it is, the other is wrapped so that it gets the query alone.
 */
import {combineEpics} from 'redux-observable';
import {requestFlow} from '../../core/requestFlow';
import {specialTags} from '../endpoints/specialTags';
import {fetchSpecialTags, fetchSpecialTagsForOverrideTS} from './actions';

export const specialTagsEpics = combineEpics(
  requestFlow(fetchSpecialTags, 'newestOnly', specialTags.fetchSpecialTagsForOrg),
  requestFlow(fetchSpecialTagsForOverrideTS, 'newestOnly', (_endpoints, query) =>
    specialTags.fetchSpecialTagsForOverrideTS(query),
  ),
);
