// Everything about dates and times. Take it from here, not from the library: this one speaks the user's language.
import './locale';

export * from './arithmetic';
export * from './core';
export * from './display';
export * from './lockDate';
export {getMinute, getNow, untilNextMinute} from './serviceClock';
export * from './shiftTimes';
