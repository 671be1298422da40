import { setTimeout } from 'node:timers/promises';

import type { Browser } from 'playwright-core';

import { openBarePhone } from './bareTab.ts';
import { byText, median, setConditions } from './page.ts';
import type { Conditions } from './page.ts';

const RUNS = 9;
/** In ms. Quicker taps at the same place count as one. */
const BETWEEN_TAPS = 500;

/** The slides that lead to the home tab, and their buttons. */
const SLIDES = { '1/4': 'GET STARTED', '2/4': 'CONTINUE', '3/4': 'CONTINUE', '4/4': 'SKIP' };

type Phone = Awaited<ReturnType<typeof openBarePhone>>;

/**
 * An app, and the text that tells its first screen. The shop also has what a tap on it leads to, and what those who have
 * been there before see first.
 */
export type App = { name: string; address: string; text: string; leadsTo?: string; home?: string };

const CONDITIONS: Record<string, Conditions> = {
  '': { slowdown: 1 },
  ', slowed 4×': { slowdown: 4 },
  ', slowed 4×, slow network': { slowdown: 4, isNetworkSlow: true },
};

/** One first visit. Whoever taps as soon as there is something to tap gets on at `next`. */
async function visit(browser: Browser, { address, text, leadsTo }: App, conditions: Conditions) {
  const phone = await openBarePhone(browser);
  const { session, open, see, tap } = await phone.openTab();
  await setConditions(session, conditions);
  await open(address);
  const first = await see(byText(text));
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  let next = 0;
  if (leadsTo) {
    await tap(byText(text));
    next = await see(byText(leadsTo));
  }
  await phone.close();
  return { first, next, memory: usedSize };
}

/** A phone on which somebody has been in the shop, and has left it again. */
async function leaveShop(browser: Browser, { address, home }: App) {
  const phone = await openBarePhone(browser);
  const { open, see, tap, close } = await phone.openTab();
  await open(address);
  for (const [slide, answer] of Object.entries(SLIDES)) {
    await see(byText(slide));
    await setTimeout(BETWEEN_TAPS);
    await tap(byText(answer));
  }
  await see(byText(home!));
  // What was seen is kept by then.
  await setTimeout(1000);
  await close();
  return phone;
}

async function comeBack({ openTab }: Phone, { address, home }: App, conditions: Conditions) {
  const { session, open, see, close } = await openTab();
  await setConditions(session, conditions);
  await open(address);
  const time = await see(byText(home!));
  await close();
  return time;
}

const seconds = (times: number[]) => `${(median(times) / 1000).toFixed(2)} s`;

/** Visits the apps alternately, so that other load on the machine affects all of them equally. */
export async function measureFirstScreens(browser: Browser, apps: App[]) {
  const results: Record<string, Record<string, string>> = {};
  const shop = apps.find(({ home }) => home)!;
  const knownPhone = await leaveShop(browser, shop);
  for (const [name, conditions] of Object.entries(CONDITIONS)) {
    const visits = apps.map((): Awaited<ReturnType<typeof visit>>[] => []);
    const returns: number[] = [];
    for (let run = 0; run < RUNS; run += 1) {
      for (const [index, app] of apps.entries()) visits[index]!.push(await visit(browser, app, conditions));
      returns.push(await comeBack(knownPhone, shop, conditions));
    }
    for (const [index, app] of apps.entries()) {
      const own = visits[index]!;
      const row = (results[app.name] ??= {
        memory: `${(median(own.map(({ memory }) => memory)) / 1024 ** 2).toFixed(1)} MB`,
      });
      row[`first screen${name}`] = seconds(own.map(({ first }) => first));
      if (app.leadsTo) row[`second screen, tapped at once${name}`] = seconds(own.map(({ next }) => next));
      if (app === shop) row[`home, for whoever comes back${name}`] = seconds(returns);
    }
  }
  await knownPhone.close();
  return results;
}
