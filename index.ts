import 'react-native-gesture-handler'; // before any screen
import {BaseApp} from './src/app/BaseApp';
import {initBugsnag} from './src/core/notify';
import './src/platform/files'; // clears away what the last run downloaded
import {registerRoot} from './src/platform/registerRoot';

initBugsnag();
registerRoot('zorvel', BaseApp);
