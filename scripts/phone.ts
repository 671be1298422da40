import { rmSync } from 'node:fs';

import { handOver, run } from './lib/run.ts';

/** `phone.ts android` or `phone.ts ios`: writes the native project, builds the app and starts it. */
const TOOLCHAINS = {
  android: {
    probe: ['adb', 'version'],
    missing: "Android's SDK is missing: install Android Studio and set ANDROID_HOME.",
  },
  ios: {
    probe: ['xcodebuild', '-version'],
    missing: "Apple's toolchain is missing: install Xcode on a Mac.",
  },
} as const;

const [platform, ...args] = process.argv.slice(2) as [keyof typeof TOOLCHAINS, ...string[]];
const { probe, missing } = TOOLCHAINS[platform];
const [program, ...question] = probe;

const { code } = await run(program, question).catch(() => ({ code: 1 }));
if (code !== 0) {
  console.error(missing);
  process.exit(1);
}
// Deletes the native project of an earlier build, because Expo would keep its settings and keys.
rmSync(platform, { recursive: true, force: true });
// The phone, and Android's emulator too, reach the local platform through the network.
handOver('expo', [`run:${platform}`, ...args], { HOST: process.env.HOST ?? '0.0.0.0' });
