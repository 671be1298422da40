import { NativeModules } from 'react-native';

/** In development the local platform runs on the machine that serves the app's code. */
export function localOrigin(): string {
  const scriptUrl: string = NativeModules.SourceCode?.getConstants?.().scriptURL ?? '';
  return /^https?:\/\/[^/]+/.exec(scriptUrl)?.[0] ?? 'http://localhost:8081';
}
