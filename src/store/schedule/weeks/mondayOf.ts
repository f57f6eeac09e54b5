import {getDateKey, momentFromDateKey, type DateKey} from '@/core/dates';

export const mondayOf = (day: DateKey) => getDateKey(momentFromDateKey(day).startOf('isoWeek'));
