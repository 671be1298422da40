import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SharedStyles } from '@/styles/layout';

import { ErrorFetching } from './ErrorFetching';

interface Props extends ComponentProps<typeof ErrorFetching> {
  query: { isLoadingError: boolean };
  children: ReactNode;
}

/** Shows an error in place of a list that could not be fetched. The list is only hidden, so it keeps what was chosen. */
export const UnlessFailed = ({ query: { isLoadingError }, children, ...failure }: Props) => (
  <>
    {isLoadingError && <ErrorFetching {...failure} />}
    <View style={isLoadingError ? styles.hidden : SharedStyles.fullContainer}>{children}</View>
  </>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
