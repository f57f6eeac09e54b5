import {combineEpics} from 'redux-observable';
import {requestFlow} from '@/store/requestFlow';
import {fetchSpecialTags, fetchSpecialTagsForOverrideTS} from '../actions';

export const specialTagsEpics = combineEpics(
  requestFlow(fetchSpecialTags, 'newestOnly', ({specialTags}) => specialTags.fetchSpecialTagsForOrg()),
  requestFlow(fetchSpecialTagsForOverrideTS, 'together', ({specialTags}, query) =>
    specialTags.fetchSpecialTagsForOverrideTS(query),
  ),
);
