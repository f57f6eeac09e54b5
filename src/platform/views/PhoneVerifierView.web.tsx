import type {ComponentProps} from 'react';
import type {PhoneVerifierView as OnPhones} from './PhoneVerifierView';

/** Shows nothing: in a browser the check runs in the page itself. */
export const PhoneVerifierView = (_props: ComponentProps<typeof OnPhones>) => null;
