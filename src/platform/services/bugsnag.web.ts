import client, {type BrowserConfig} from '@bugsnag/js';

export const Bugsnag = {
  /** The page itself holds no scripts. To find one, the client would wrap every timer and listener of the app. */
  start: (options: BrowserConfig) => client.start({...options, trackInlineScripts: false}),
};
