import { NativeModules } from 'react-native';

/** The machine that serves the app's code in development also runs the local platform. */
export function localOrigin(): string {
  const scriptUrl: string = NativeModules.SourceCode?.getConstants?.().scriptURL ?? '';
  return /^https?:\/\/[^/]+/.exec(scriptUrl)?.[0] ?? 'http://localhost:8081';
}
