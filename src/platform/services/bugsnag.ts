export {default as Bugsnag} from '@bugsnag/expo';
