import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction, createMetaAsyncAction, type Asker} from '@/core/asyncAction';
import type {Entities} from '@/core/entitySlice';
import type {Section} from '@/model/section';

export const fetchSections = createMetaAsyncAction<void, Entities, unknown, Asker>(
  'GET_ORG_SECTIONS_REQUEST',
  'GET_ORG_SECTIONS_SUCCESS',
  'GET_ORG_SECTIONS_ERROR',
);
export const updateSection = createAsyncAction<Partial<Section> & {id: string}>('Update Section');
export const changeCurrentSection = createAction<string>('CHANGE_SECTION');
/** Changes the section when the user belongs to it. */
export const changeCurrentSectionAttempt = createAction<string>('Change Current Section Attempt');
export const changeCurrentSectionFailure = createAction('Change Current Section Failure');

// Who belongs to which section

export const listSectionUsers = createAsyncAction<void, Entities>('List Section Users');
export const createSectionUser = createAsyncAction<void, Entities>('Create Section User');
/** The success carries the ids of the memberships that are gone. */
export const deleteSectionUsers = createAsyncAction<void, readonly string[]>('Delete Section User');
