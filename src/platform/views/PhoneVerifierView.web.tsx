/** Shows nothing: in a browser the check runs in the page itself. */
export const PhoneVerifierView = () => null;
