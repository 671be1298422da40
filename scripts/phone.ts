import { rmSync } from 'node:fs';

import { handOver } from './lib/run.ts';

/** `phone.ts android` or `phone.ts ios`: writes the native project, builds the app and starts it. */
const [platform, ...args] = process.argv.slice(2) as ['android' | 'ios', ...string[]];

// Deletes the native project of an earlier build, because Expo would keep its settings and keys.
rmSync(platform, { recursive: true, force: true });
// The phone, and Android's emulator too, reach the local platform through the network.
handOver('expo', [`run:${platform}`, ...args], { HOST: process.env.HOST ?? '0.0.0.0' });
