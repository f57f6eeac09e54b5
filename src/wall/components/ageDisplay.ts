import type {Moment} from 'moment';
import {momentLocal} from '@/core/dates';

/**
 * Tells how old a text is, such as "3 hours ago". If the phone's clock is behind, a new text seems to come from the
 * future: it then counts as written just now.
 */
export const ageDisplay = (written: Moment) => (written.isAfter() ? momentLocal() : written).fromNow();
