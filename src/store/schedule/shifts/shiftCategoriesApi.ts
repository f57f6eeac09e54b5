import {api} from '@/core/api';
import {keyBy} from '@/core/values';
import type {ShiftCategory} from '@/model/shiftCategory';

export const shiftCategoriesApi = {
  fetchShiftCategories: async () =>
    keyBy((await api.get<readonly ShiftCategory[] | undefined>('/shift-categories')).data ?? [], ({id}) => id),
};
