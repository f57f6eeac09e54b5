import type {Moment} from 'moment';
import {momentLocal} from '@/core/dates';

/** 3 hours ago. A phone whose clock is behind doesn't expect what has been written. */
export const ageDisplay = (written: Moment) => (written.isAfter() ? momentLocal() : written).fromNow();
