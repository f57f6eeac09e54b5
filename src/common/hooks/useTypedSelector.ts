import {useSelector} from 'react-redux';
import type {RootState} from '@/store/rootReducer';
import type {Selector} from '@/store/storeAccess';

/** The screens' way into the store: draws again when the selector gives another value, compared by identity. */
export const useTypedSelector = <Result>(selector: Selector<Result>): Result => useSelector(selector);

type PropSelector<Result, Properties> = (state: RootState, properties: Properties) => Result;

/** For cached selectors, which take a record that names what to select. */
export const useTypedCachedSelector = <Result, Properties>(
  selector: PropSelector<Result, Properties>,
  properties: Properties,
): Result => useTypedSelector(state => selector(state, properties));
