import type {ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {EMPTY_IMAGES, EmptyState} from './EmptyState';
import {NotLoaded} from './NotLoaded';
import {Spinner} from './Spinner';

interface EmptyListProps extends Pick<ComponentProps<typeof EmptyState>, 'title' | 'subtitle'> {
  isLoading: boolean;
  /** Whether the list could not be loaded, so that it is unknown whether it has entries. */
  hasFailed: boolean;
  retry: () => void;
}

/** Shown instead of an empty list. It says that there are no entries only when the service has said so. */
export const EmptyList = ({isLoading, hasFailed, retry, ...texts}: EmptyListProps) => {
  const {t} = useTranslation();
  if (isLoading) return <Spinner />;
  if (!hasFailed) return <EmptyState source={EMPTY_IMAGES.DEFAULT} {...texts} />;
  return <NotLoaded text={t('This list could not be loaded.')} retry={retry} />;
};
