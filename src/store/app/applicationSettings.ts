import type {Action} from 'redux';
import {ApplicationFlags, type ApplicationSettings} from '@/model/applicationSettings';
import {fetchApplicationSettings, fetchUnauthenticatedAppFlags} from './actions';

const off: ApplicationSettings = {
  [ApplicationFlags.VANTOR_OTP_ENABLED]: false,
  [ApplicationFlags.ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED]: false,
};

export const applicationSettings = (state = off, action: Action): ApplicationSettings =>
  fetchApplicationSettings.success.match(action) || fetchUnauthenticatedAppFlags.success.match(action)
    ? {...state, ...action.payload}
    : state;
