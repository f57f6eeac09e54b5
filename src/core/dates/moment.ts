// The date library with what this app needs of it: its languages, and the time zones since 1970. Their full history
// would be five times as large.
import 'moment/locale/fr';
import 'moment/locale/id';
import 'moment/locale/ja';
import 'moment/locale/ko';
import 'moment/locale/ms';
import 'moment/locale/th';
import 'moment/locale/vi';
import 'moment/locale/zh-cn';
import 'moment/locale/zh-hk';
import 'moment/locale/zh-mo';
import 'moment/locale/zh-tw';
import moment from 'moment-timezone/builds/moment-timezone-with-data-1970-2030';

export default moment;
