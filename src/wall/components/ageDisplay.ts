import type {Moment} from 'moment';
import {momentLocal} from '@/core/dates';

/** The age of a text, such as "3 hours ago". A text from the future, on a phone whose clock is behind, is new. */
export const ageDisplay = (written: Moment) => (written.isAfter() ? momentLocal() : written).fromNow();
