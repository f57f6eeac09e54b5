import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoaded, NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import type {AnyAsyncAction} from '@/core/asyncAction';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {sltIsKnown} from '@/store/engagement/selectors';

interface EmptyOrNotLoadedProps {
  /** What fetches the list. */
  fetch: AnyAsyncAction;
  retry: () => void;
  /** Says what could not be loaded. */
  failure?: string;
  /** Other lists stand on the same page. */
  isOneOfSeveral?: boolean;
  /** Says that there is nothing. */
  children: ReactNode;
}

/** In place of a list without entries. One that could not be fetched is not empty. */
export const EmptyOrNotLoaded = ({fetch, retry, failure, isOneOfSeveral = false, children}: EmptyOrNotLoadedProps) => {
  const {t} = useTranslation();
  const isKnown = useTypedSelector(state => sltIsKnown(state, fetch));
  const isLoading = useTypedSelector(state => sltIsLoadingByActionName(state, {actionNames: [fetch.request.type]}));
  if (isKnown) return children;
  if (isKnown === undefined || isLoading) return <Spinner />;
  const Failure = isOneOfSeveral ? NotLoadedLine : NotLoaded;
  return <Failure text={failure ?? t('Your rewards could not be loaded.')} retry={retry} />;
};
