import type {Native} from '../native';

/** Pages and files that the app shows in a web view. */
export const createWebView = ({system, onView, report, show}: Native) => {
  let asked = '';
  let checks = 0;
  onView('RNCWebView', ({props}, fire) => {
    const {html, uri = ''} = props.newSource as {html?: string; uri?: string};
    // The page with which the identity service checks that a person is there. The first one never gets its scripts.
    if (html?.includes('RecaptchaVerifier')) {
      show('a check of the person');
      if (++checks > 1) fire('topMessage', {data: JSON.stringify({token: 'a person'})});
    }
    // iPhones ask the app before they load anything
    else if (system === 'ios') fire('topShouldStartLoadWithRequest', {url: (asked = uri), lockIdentifier: 1});
    else show(uri);
  });
  return {
    ExpoDomWebViewModule: {},
    RNCWebViewModule: {
      shouldStartLoadWithLockIdentifier: (isAllowed: boolean) =>
        isAllowed ? show(asked) : report(`The app did not let its web view load ${asked}`),
    },
  };
};
