import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {ContactSupport} from '@/common/support/ContactSupport';

/** Shown until the service answers. Whoever waits too long can write to the support team. */
export const ChangeNumberLoader = () => (
  <FullPageLoader>
    <ContactSupport />
  </FullPageLoader>
);
