import type {Moment} from 'moment';
import {createContext, useContext, useEffect, useReducer, useState, type ReactNode} from 'react';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {makeMomenttzByOrgId} from '@/store/profile/orgTime';

/** The organisation of a card's shift: its times are read on the clock of the outlet, whichever one the app is in. */
export const CardOrganisation = createContext('');
export const useCardMomenttz = () => useTypedCachedSelector(makeMomenttzByOrgId, {orgId: useContext(CardOrganisation)});

// What follows the clock. Cards stand still: only these draw again when time passes.

const MINUTE = 60_000;

/** Turns true when the moment comes. */
export const useHasPassed = (moment: number) => {
  const [, draw] = useReducer((times: number) => times + 1, 0);
  useEffect(() => {
    const wait = moment - Date.now();
    if (!(wait >= 0)) return;
    const timer = setTimeout(draw, wait + 50);
    return () => clearTimeout(timer);
  }, [moment]);
  return Date.now() > moment;
};

const getMinute = () => Math.floor(Date.now() / MINUTE);

interface TakenBreakProps {
  /** The minutes of the breaks that are over. */
  clockedBreakDuration: number;
  /** When the running break began. */
  breakTimeStart?: Moment;
  children: (minutes: number) => ReactNode;
}

/** Gives its children all minutes of break so far, the running one's included. */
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
