import { readFileSync } from 'node:fs';
import process from 'node:process';
import { runInThisContext } from 'node:vm';
import { parentPort } from 'node:worker_threads';

import { forgetNode } from './engine.ts';
import { expo } from './expoModules.ts';
import { closeShareSheet } from './files.ts';
import { rest, see, tap, type } from './hand.ts';
import { bundle, callApp, fail, registerAppModule, system } from './host.ts';
import { nativeModules } from './nativeModules.ts';
import { closeSheet, paySheet } from './paymentSheet.ts';
import { nativeFabricUIManager } from './screen.ts';

const ERROR = 3;

/** What React Native's native side gives to the app's code. */
const nativeSide = {
  expo,
  HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: () => undefined },
  nativeFabricUIManager,
  nativeLoggingHook: (text: string, level: number) => void (level >= ERROR && fail(text)),
  /** A module has nothing of its own, it inherits its methods: a copy of it is empty. */
  nativeModuleProxy: new Proxy(nativeModules, {
    get: (modules, name: string) => modules[name] && Object.create(modules[name]),
  }),
  RN$Bridgeless: true,
  RN$registerCallableModule: registerAppModule,
};

process.on('uncaughtException', error => fail(error.stack ?? String(error)));
forgetNode();
Object.assign(globalThis, nativeSide);
runInThisContext(readFileSync(bundle, 'utf8'), { filename: `${system}.js` });
callApp('AppRegistry', 'runApplication', 'main', { rootTag: 1 });

const steps: Record<string, (...details: never[]) => Promise<unknown>> = {
  rest,
  see,
  tap,
  type,
  closeShareSheet,
  closeSheet,
  paySheet,
};
parentPort?.on('message', async ([step, ...details]: [string, ...never[]]) =>
  parentPort?.postMessage({ answer: await steps[step]?.(...details) }),
);
