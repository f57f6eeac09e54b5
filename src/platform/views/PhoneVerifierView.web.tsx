/** A browser needs none: its verifier is part of the page. */
export const PhoneVerifierView = () => null;
