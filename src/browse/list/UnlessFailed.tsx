import { useState } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SharedStyles } from '@/styles/layout';

import { ErrorFetching } from './ErrorFetching';

interface Props extends ComponentProps<typeof ErrorFetching> {
  query: { error: unknown; isFetchNextPageError: boolean };
  children: ReactNode;
}

/** Shows an error in place of a list that could not be fetched. The list is only hidden, so it keeps its position. */
export function UnlessFailed({ query, children, ...failure }: Props) {
  const { error, isFetchNextPageError } = query;
  // If only the next page has failed, the list shows the error at its end. The query keeps that error until it
  // succeeds.
  const [nextPageError, setNextPageError] = useState<unknown>(null);
  if (isFetchNextPageError && error !== nextPageError) setNextPageError(error);
  const isFailed = !!error && !isFetchNextPageError && error !== nextPageError;
  return (
    <>
      {isFailed && <ErrorFetching {...failure} />}
      <View style={isFailed ? styles.hidden : SharedStyles.fullContainer}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
