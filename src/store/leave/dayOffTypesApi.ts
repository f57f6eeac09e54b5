import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {dayOffTypesSchema} from '@/model/leaveType';

export const dayOffTypesApi = {
  list: async () => normalise((await api.get('/day-off-types')).data, [dayOffTypesSchema]),
};
