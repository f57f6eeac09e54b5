import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {
  shiftFieldResponsesSchema,
  shiftFieldSchema,
  shiftFieldWithResponsesSchema,
  type Answered,
} from '@/model/shiftField';
import type {ChangedShiftFieldResponses, NewShiftFieldResponses} from './shiftFieldActions';

/** Reads the reply, which is one record or a list of them. */
const responses = async (call: Promise<{data: unknown}>) => {
  const {data} = await call;
  return normalise(data, Array.isArray(data) ? [shiftFieldResponsesSchema] : shiftFieldResponsesSchema);
};

export const shiftFieldsApi = {
  showShiftFieldsData: async (params: Answered) =>
    normalise((await api.get('/shift-fields-data', {params})).data, shiftFieldWithResponsesSchema),
  listShiftFieldsForUserOrgs: async (params: Readonly<Record<string, string>>) =>
    normalise((await api.get('/shift-fields', {params})).data, [shiftFieldSchema]),
  bulkCreate: (body: NewShiftFieldResponses) => responses(api.post('/shift-field-responses', body)),
  bulkUpdate: (body: ChangedShiftFieldResponses) =>
    responses(api.patch('/shift-field-responses', body, {repeatable: true})),
};
