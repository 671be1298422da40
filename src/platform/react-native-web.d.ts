declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Makes a browser element that takes styles, labels and test identifiers as a view does. */
  export function unstable_createElement(type: string, props: object): ReactElement;

  export const InteractionManager: {
    /** Tasks then run by the clock, for so many milliseconds at a time, and no longer when the browser is idle. */
    setDeadline(milliseconds: number): void;
  };
}
