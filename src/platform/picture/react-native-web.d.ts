declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Makes a browser element that takes styles, labels and test identifiers as a view does. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
