// The date library, with what this app needs of it: the ten languages, Chinese as each region writes it, and
// time zones since 1970 in place of the five times larger full history.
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
import setupDurationFormat from 'moment-duration-format';
import moment from 'moment-timezone/builds/moment-timezone-with-data-1970-2030';

declare module 'moment' {
  interface Duration {
    format(pattern: string): string;
  }
}
setupDurationFormat(moment);

export default moment;
