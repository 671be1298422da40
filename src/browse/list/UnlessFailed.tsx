import { useState } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SharedStyles } from '@/styles/layout';

import { ErrorFetching } from './ErrorFetching';

interface Props extends ComponentProps<typeof ErrorFetching> {
  query: { error: unknown; isFetchNextPageError: boolean };
  children: ReactNode;
}

/** A list, or that it could not be fetched. It is only out of sight then, and comes back as the shopper left it. */
export function UnlessFailed({ query, children, ...failure }: Props) {
  const { error, isFetchNextPageError } = query;
  // Where only further products are missing, the list says so at its end. The query keeps its error until it succeeds.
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
