import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {ContactSupport} from '@/common/support/ContactSupport';

/** While the service is asked: whoever waits too long can write to the support team. */
export const Waiting = () => (
  <FullPageLoader>
    <ContactSupport />
  </FullPageLoader>
);
