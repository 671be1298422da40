import { errorTexts } from '@/localization/texts/errorTexts';
import { restartApp } from '@/platform/restart';

import { ErrorComponent } from './ErrorComponent';
import { useError, useSetError } from './hooks';

export interface FullErrorProps {
  /** Takes the place of the app-wide error. */
  error?: string;
  handlePressFromError?: () => void;
  isLoading?: boolean;
}

/** The error page for content that could not be had, and for the app-wide error. */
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
