import {createContext, useContext} from 'react';
import {noop} from '@/core/values';
import type {UpdateStatus} from '@/platform/services/updates';

interface UpdateCheck {
  /** The result of the last check. Null until there is one. */
  status: UpdateStatus | null;
  /** Looks for an update now. */
  sync: () => void;
}
export const UpdateContext = createContext<UpdateCheck>({status: null, sync: noop});
export const useCodePush = () => useContext(UpdateContext);

const busy: readonly (UpdateStatus | null)[] = ['CHECKING_FOR_UPDATE', 'DOWNLOADING_PACKAGE', 'INSTALLING_UPDATE'];
export const isLoadingUpdate = (status: UpdateStatus | null) => busy.includes(status);
