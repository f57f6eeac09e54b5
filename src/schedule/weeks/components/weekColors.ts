import {BUTTON_COLORS} from '@/common/buttons/Button';
import {LIGHTER_TEAL, LIGHTER_YELLOW, NAVY, TURQUOISE, WHITE, YELLOW} from '@/common/styleConstants';
import {WEEK_STATUS, type WeekStatus} from '@/model/week';

/** A published week is turquoise, any other one yellow. `inkColor` is the text colour on it. */
export const getWeekColors = (status?: WeekStatus) =>
  status === WEEK_STATUS.PUBLISHED
    ? {accentColor: TURQUOISE, baseColor: LIGHTER_TEAL, buttonColor: BUTTON_COLORS.TURQUOISE, inkColor: WHITE}
    : {accentColor: YELLOW, baseColor: LIGHTER_YELLOW, buttonColor: BUTTON_COLORS.YELLOW, inkColor: NAVY};
