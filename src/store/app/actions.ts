import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction} from '@/core/asyncAction';
import type {Records} from '@/core/entitySlice';
import type {ApplicationSettings} from '@/model/applicationSettings';
import type {Language} from '@/model/language';

/** Detects the country that the phone is in. */
export const fetchCountryCode = createAsyncAction<void, string>('Fetch Country Code');

export const fetchApplicationSettings = createAsyncAction<void, ApplicationSettings>('Fetch Application Settings');
/** Fetches the flags that the service publishes to everybody, before sign-in. */
export const fetchUnauthenticatedAppFlags = createAsyncAction<void, ApplicationSettings>(
  'Fetch Unauthenticated App Flags',
);

/** A minute has begun. */
export const minuteBegan = createAction<number>('Minute Began');

export const fetchLanguages = createAsyncAction<void, Records<Language>>('Fetch Languages');
/** Keeps the language that was picked on the welcome screen until the user's settings have it. */
export const storePreAuthLanguage = createAction<Language | undefined>('Store preauth language');
