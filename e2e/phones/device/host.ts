import { parentPort, workerData } from 'node:worker_threads';

import type { System } from '../../../scripts/lib/phoneBundles.ts';

/** What the phone has kept, by store. */
export type Storage = Record<string, Record<string, string>>;

/** What has opened the app. Native libraries keep it for as long as the app runs, also when its code starts again. */
export type Launch = { link?: Record<string, unknown>; quickAction?: string };

export type Setup = {
  system: System;
  /** The file with the app's code. */
  bundle: string;
  /** Where the app's code seems to come from: the local platform answers there. */
  origin: string;
  storage: Storage;
  launch: Launch;
};

export const { system, bundle, origin, storage, launch } = workerData as Setup;
export const IOS = system === 'ios';
export const WINDOW = { width: 375, height: 667 };

/** Tells the test, which ends with the first problem. */
export const fail = (problem: string) => parentPort?.postMessage({ problem });

/** Starts the app's code again, with the phone's native side as it is. */
export const restart = () => parentPort?.postMessage({ restartsWith: storage });

type AppModule = Record<string, (...args: unknown[]) => unknown>;
const appModules = new Map<string, () => AppModule>();

/** React Native hands over those of its modules that the native side may call. */
export const registerAppModule = (name: string, open: () => AppModule) => void appModules.set(name, open);

export function callApp(module: string, method: string, ...args: unknown[]) {
  const open = appModules.get(module);
  return open?.()[method]?.(...args);
}
