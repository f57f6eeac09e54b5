import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoaded, NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import type {AnyAsyncAction} from '@/core/asyncAction';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {sltIsKnown} from '@/store/engagement/selectors';

interface EmptyOrNotLoadedProps {
  /** The action that loads the list. */
  fetch: AnyAsyncAction;
  retry: () => void;
  /** The text for a list that could not be loaded. */
  failure?: string;
  /** The page has other lists too, so this text takes only a line. */
  isOneOfSeveral?: boolean;
  /** Says that the list is empty. */
  children: ReactNode;
}

/** Replaces a list without entries. Calls it empty only if the service has said so. */
export const EmptyOrNotLoaded = ({fetch, retry, failure, isOneOfSeveral = false, children}: EmptyOrNotLoadedProps) => {
  const {t} = useTranslation();
  const isKnown = useTypedSelector(state => sltIsKnown(state, fetch));
  const isLoading = useTypedSelector(state => sltIsLoadingByActionName(state, {actionNames: [fetch.request.type]}));
  if (isKnown) return children;
  if (isKnown === undefined || isLoading) return <Spinner />;
  const Failure = isOneOfSeveral ? NotLoadedLine : NotLoaded;
  return <Failure text={failure ?? t('Your rewards could not be loaded.')} retry={retry} />;
};
