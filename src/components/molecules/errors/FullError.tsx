import { useCallback } from 'react';

import { errorTexts } from '@/localization/texts/errorTexts';
import { restartApp } from '@/platform/restart';
import { doSetError } from '@/store/error';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { ErrorComponent } from './ErrorComponent';

/** The app-wide error: "" for none, "network" while offline. */
export const useError = () => useStoreSelector(state => state.error);

export function useSetError() {
  const dispatch = useStoreDispatch();
  return useCallback((text: string) => void dispatch(doSetError(text)), [dispatch]);
}

interface FullErrorProps {
  /** Takes the place of the app-wide error. */
  error?: string;
  handlePressFromError?: () => void;
  isLoading?: boolean;
}

/** The error page for content that could not be had. */
export function FullError({ error, handlePressFromError, isLoading }: FullErrorProps) {
  const appError = useError();
  const setError = useSetError();

  const refresh = () => {
    setError('');
    if (handlePressFromError) handlePressFromError();
    else requestAnimationFrame(() => void restartApp());
  };
  const isOffline = (error ?? appError) === 'network';
  return (
    <ErrorComponent
      bodyText={isOffline ? errorTexts.networkError : errorTexts.jsException}
      isLoading={isLoading}
      onCtaButtonPress={refresh}
    />
  );
}
