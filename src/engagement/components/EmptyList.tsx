import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {NotLoaded} from '../../claims/components/emptyStates';
import {Spinner} from '../../common/Spinner';
import type {AnyAsyncAction} from '../../core/asyncAction';
import {useTypedSelector} from '../../core/storeAccess';
import {sltIsLoadingByActionName} from '../../store/loading';
import {sltIsListKnown} from '../state/knownLists';

interface EmptyListProps {
  /** What fetches the list. */
  fetch: AnyAsyncAction;
  retry: () => void;
  /** Says that there is nothing. */
  children: ReactNode;
}

/** In place of a list without entries. One that could not be fetched is not empty. */
export const EmptyList = ({fetch, retry, children}: EmptyListProps) => {
  const {t} = useTranslation();
  const isKnown = useTypedSelector(state => sltIsListKnown(state, fetch));
  const isLoading = useTypedSelector(state => sltIsLoadingByActionName(state, {actionNames: [fetch.request.type]}));
  if (isKnown) return children;
  return isKnown === undefined || isLoading ? (
    <Spinner />
  ) : (
    <NotLoaded text={t('Your rewards could not be loaded.')} retry={retry} />
  );
};
