import type {Moment} from 'moment';
import {createContext, useContext, type ReactNode} from 'react';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getMinute} from '@/core/dates';
import {makeMomenttzByOrgId} from '@/store/profile/orgTime';

/** The organisation of a card's shift. The card shows times in its zone, whichever organisation the user has chosen. */
export const CardOrganisation = createContext('');
export const useCardMomenttz = () => useTypedCachedSelector(makeMomenttzByOrgId, {orgId: useContext(CardOrganisation)});

const MINUTE = 60_000;

interface TakenBreakProps {
  /** The minutes of all finished breaks. */
  clockedBreakDuration: number;
  /** The start of the running break. */
  breakTimeStart?: Moment;
  children: (minutes: number) => ReactNode;
}

/** Calls its children with the minutes of all breaks so far, including the running one. */
export const TakenBreak = ({clockedBreakDuration, breakTimeStart, children}: TakenBreakProps) => {
  const running = useTypedSelector(() => (breakTimeStart ? getMinute() - breakTimeStart.valueOf() / MINUTE : 0));
  return children(clockedBreakDuration + Math.max(running, 0));
};
