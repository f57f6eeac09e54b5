import type {Moment} from 'moment';
import {createContext, useContext, useEffect, useReducer, useState, type ReactNode} from 'react';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {getNow} from '@/core/dates';
import {makeMomenttzByOrgId} from '@/store/profile/orgTime';

/** The organisation of a card's shift. The card shows times in its zone, whichever organisation the user has chosen. */
export const CardOrganisation = createContext('');
export const useCardMomenttz = () => useTypedCachedSelector(makeMomenttzByOrgId, {orgId: useContext(CardOrganisation)});

// The hook and the component below follow the clock, so that a card draws again only when time changes what it shows.

const MINUTE = 60_000;

/** Returns whether a moment has passed, and draws the component again when it does. */
export const useHasPassed = (moment: number) => {
  const [, draw] = useReducer((times: number) => times + 1, 0);
  useEffect(() => {
    const wait = moment - getNow();
    if (!(wait >= 0)) return;
    const timer = setTimeout(draw, wait + 50);
    return () => clearTimeout(timer);
  }, [moment]);
  return getNow() > moment;
};

const getMinute = () => Math.floor(getNow() / MINUTE);

interface TakenBreakProps {
  /** The minutes of all finished breaks. */
  clockedBreakDuration: number;
  /** The start of the running break. */
  breakTimeStart?: Moment;
  children: (minutes: number) => ReactNode;
}

/** Calls its children with the minutes of all breaks so far, including the running one. */
export const TakenBreak = ({clockedBreakDuration, breakTimeStart, children}: TakenBreakProps) => {
  const isRunning = Boolean(breakTimeStart);
  const [minute, setMinute] = useState(getMinute);
  useEffect(() => {
    if (!isRunning) return;
    const follow = () => setMinute(getMinute());
    follow();
    const timer = setInterval(follow, 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  const running = breakTimeStart ? minute - breakTimeStart.valueOf() / MINUTE : 0;
  return children(clockedBreakDuration + Math.max(running, 0));
};
