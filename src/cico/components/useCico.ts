import {useMemo} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {useTypedSelector} from '../../core/storeAccess';
import {sltSectionById} from '../../store/selectors/sections';
import {continueCico} from '../state/actions';
import {sltCicoMetadata, sltCicoSectionId} from '../state/cico';
import {setupCicoState} from '../state/clockFlow';

/** The way into the clock flow for screens: `setupCicoState` starts it, `next` carries it on once a proof is stored. */
export const useCico = () => {
  const dispatch = useDispatch<Dispatch>();
  const sectionId = useTypedSelector(sltCicoSectionId) ?? '';
  const section = useTypedSelector(state => sltSectionById(state, {sectionId}));
  const metadata = useTypedSelector(sltCicoMetadata);
  const operations = useMemo(
    () => ({
      setupCicoState: (...target: Parameters<typeof setupCicoState>) => dispatch(setupCicoState(...target)),
      next: () => void dispatch(continueCico()),
    }),
    [dispatch],
  );
  return {section, metadata, ...operations};
};
