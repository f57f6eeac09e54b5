declare module 'moment/locale/*';

declare module 'moment-duration-format' {
  import type moment from 'moment';

  const setup: (library: typeof moment) => void;
  export default setup;
}
