import {useSelector} from 'react-redux';
import type {RootState} from '@/store/rootReducer';
import type {Selector} from '@/store/storeAccess';

/** Reads from the store. The component draws again when the selector returns another value, compared by identity. */
export const useTypedSelector = <Result>(selector: Selector<Result>): Result => useSelector(selector);

type PropSelector<Result, Properties> = (state: RootState, properties: Properties) => Result;

/** The same for selectors that take properties, such as `{userId}`. */
export const useTypedCachedSelector = <Result, Properties>(
  selector: PropSelector<Result, Properties>,
  properties: Properties,
): Result => useTypedSelector(state => selector(state, properties));
