export {default as Bugsnag} from '@bugsnag/js';
