import {useFocusEffect, useIsFocused} from '@react-navigation/native';
import {useCallback} from 'react';
import {useDispatch} from 'react-redux';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {viewPresentWeek} from '@/store/schedule/grid/viewedWeek';
import type {Dispatch} from '@/store/storeAccess';

/**
 * Shows the present week to whoever comes to the grid, unless they have turned to another one. A week that is open stays
 * over midnight, since somebody may be planning in it.
 */
export const usePresentWeek = () => {
  const dispatch = useDispatch<Dispatch>();
  const isFocused = useIsFocused();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const view = useCallback(() => dispatch(viewPresentWeek(momenttz)), [dispatch, momenttz]);
  useFocusEffect(view);
  useOnAppForeground(() => isFocused && view());
};
