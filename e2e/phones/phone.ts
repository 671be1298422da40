import { on } from 'node:events';
import { describe, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { Worker } from 'node:worker_threads';

import { catalogue } from '../../sandbox/catalogue/index.ts';
import { SAMPLE_MEMBER } from '../../sandbox/control/sampleData.ts';
import { openShop } from '../../sandbox/testing/shop.ts';
import type { Shop } from '../../sandbox/testing/shop.ts';
import { findPhoneBundle } from '../../scripts/lib/phoneBundles.ts';
import type { System } from '../../scripts/lib/phoneBundles.ts';
import type { Text } from './device/hand.ts';
import type { Launch, Setup, Storage } from './device/host.ts';

/** In ms. Reached only if the app hangs, because each step has a shorter limit. */
const TIME_LIMIT = 30000;

type Report = { answer?: unknown; problem?: string; restartsWith?: Storage };

/** A simulated phone. Every step also fails if the app has reported an error since the last one. */
export class Phone {
  readonly system: System;
  private readonly origin: string;
  private storage: Storage = {};
  private launch: Launch = {};
  private app?: Worker;
  private reports?: AsyncIterator<Report[]>;

  constructor(system: System, { origin }: Shop) {
    this.system = system;
    this.origin = origin;
  }

  /**
   * Starts the app with its stored state, or with the given one, by its icon or by a link or quick action. A running app
   * is closed first.
   */
  async start(storage?: Storage, launch: Launch = {}) {
    await this.leave();
    this.launch = launch;
    this.run(storage ?? this.storage);
  }

  private run(storage: Storage) {
    const { system, origin, launch } = this;
    const setup: Setup = { system, origin, bundle: findPhoneBundle(system), storage, launch };
    this.app = new Worker(new URL('device/index.ts', import.meta.url), { workerData: setup });
    this.reports = on(this.app, 'message');
  }

  /** Waits until a text stands on the screen. */
  async see(text: Text) {
    await this.act('see', text);
  }

  async tap(text: Text) {
    await this.act('tap', text);
  }

  /** Writes into the field of that name. */
  async type(field: Text, text: string) {
    await this.act('type', field, text);
  }

  /** Pays what Apple's payment sheet shows, from an address in New York. */
  async paySheet() {
    await this.act('paySheet');
  }

  async closeSheet() {
    await this.act('closeSheet');
  }

  /** Closes the share sheet, and answers which file it had. */
  async closeShareSheet() {
    return (await this.act('closeShareSheet')) as string;
  }

  /** Closes the app when it is idle. */
  async leave() {
    if (!this.app) return;
    this.storage = (await this.act('rest')) as Storage;
    await this.end();
  }

  async end() {
    await this.app?.terminate();
    this.app = undefined;
  }

  private async act(...step: unknown[]): Promise<unknown> {
    this.app?.postMessage(step);
    const report = await Promise.race([
      this.reports?.next(),
      setTimeout(TIME_LIMIT, undefined, { ref: false }),
    ]);
    if (!report) throw new Error(`The app is too busy to "${step.join(' ')}"`);
    const [{ answer, problem, restartsWith }] = report.value;
    if (problem) throw new Error(problem);
    if (restartsWith) {
      await this.end();
      this.run(restartsWith);
      return this.act(...step);
    }
    return answer;
  }
}

/** What a new shopper sees first. An iPhone also asks for tracking. */
export async function passSlides(phone: Phone, way: string) {
  await phone.tap('GET STARTED');
  for (const slide of phone.system === 'ios' ? [2, 3, 4] : [2, 3]) {
    await phone.see(new RegExp(`^${slide}/`));
    await phone.tap('CONTINUE');
  }
  await phone.tap(way);
}

/** The app's first start, up to the home tabs of the sample member. */
export async function startAsMember(phone: Phone) {
  await phone.start();
  await passSlides(phone, 'LOG IN / CREATE ACCOUNT');
  await phone.type('Email', SAMPLE_MEMBER.email);
  await phone.type('Password', SAMPLE_MEMBER.password);
  await phone.tap('LOG IN');
}

/** The same as a guest, up to a shoe in a size that can be bought. */
export async function startWithShoe(phone: Phone) {
  await phone.start();
  await passSlides(phone, 'SKIP');
  await phone.tap('Shop');
  await phone.tap('Jordan');
  await phone.tap(/Night Shift/);
  await phone.tap('Size');
  await phone.tap('9 US');
}

type Journey = (phone: Phone, shop: Shop) => Promise<void>;

async function make(journey: Journey, system: System) {
  const shop = await openShop({ catalogue });
  const phone = new Phone(system, shop);
  try {
    await journey(phone, shop);
    await phone.leave();
  } finally {
    await phone.end();
    shop.close();
  }
}

/** Makes a journey on an Android phone and on an iPhone at once, each with a fresh shop of its own. */
export function onBothPhones(name: string, journey: Journey) {
  describe(name, { concurrency: true }, () => {
    test('Android', () => make(journey, 'android'));
    test('iOS', () => make(journey, 'ios'));
  });
}

export const onIPhone = (name: string, journey: Journey) => test(name, () => make(journey, 'ios'));
