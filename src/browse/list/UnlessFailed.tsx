import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SharedStyles } from '@/styles/layout';

import { ErrorFetching } from './ErrorFetching';

interface Props extends ComponentProps<typeof ErrorFetching> {
  isFailed: boolean;
  children: ReactNode;
}

/** A list, or that it could not be fetched. It is only out of sight then, and comes back as the shopper left it. */
export const UnlessFailed = ({ isFailed, children, ...failure }: Props) => (
  <>
    {isFailed && <ErrorFetching {...failure} />}
    <View style={isFailed ? styles.hidden : SharedStyles.fullContainer}>{children}</View>
  </>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
