import {useMemo} from 'react';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {continueCico} from '@/store/cico/actions';
import {sltCicoMetadata, sltCicoSectionId} from '@/store/cico/cicoSelectors';
import {setupCicoState} from '@/store/cico/clockFlow';
import {sltSectionById} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** The clock flow for screens: `setupCicoState` starts a clock action, `next` continues it once a proof is stored. */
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
