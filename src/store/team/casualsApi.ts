import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {orgUserDetailsSchema} from '@/model/orgUserDetail';

/** The casual staff that a client of the hiring product Talvio has. */
export const listCasuals = async () => {
  const {data} = await api.get('talvio/org-user-details');
  return normalise(data, [orgUserDetailsSchema]);
};
