import type { Browser, Page } from 'playwright-core';

import { passOnboarding } from '../../e2e/shopper.ts';
import { button, byId, byLabel, byText, median, openPhone, seen, setConditions, tap } from './page.ts';

const RUNS = 5;

/** What is tapped, and what can be seen where the tap leads. */
type Tap = { name: string; target: string; leadsTo: string };

/** The way from the home tab to an order that could be placed. */
const TAPS: Tap[] = [
  { name: 'shop tab', target: byLabel('ShopScreen'), leadsTo: byText('The Big Names') },
  { name: 'favorites tab', target: byLabel('FavoritesScreen'), leadsTo: byText('Saved Searches') },
  { name: 'account tab', target: byLabel('AccountScreen'), leadsTo: byText('LOG IN / CREATE ACCOUNT') },
  {
    name: 'home tab',
    target: byLabel('HomeScreen'),
    leadsTo: `${byLabel('HomeScreen')}[@aria-selected="true"]`,
  },
  { name: 'open search', target: byId('icons-and-images-blackSearch'), leadsTo: byId('search-input') },
  { name: 'a suggested search', target: byText('Jordan 11'), leadsTo: byId('product-tile-0') },
  { name: 'open filter', target: button('FILTER'), leadsTo: byText('Colors') },
  { name: 'close filter', target: byId('nav-left-element'), leadsTo: byId('product-tile-0') },
  { name: 'product', target: byId('product-tile-0'), leadsTo: byText('ADD TO CART') },
  { name: 'add to cart', target: button('ADD TO CART'), leadsTo: button(' US') },
  { name: 'size', target: button(' US'), leadsTo: button('ADD TO CART') },
  { name: 'add the size to cart', target: button('ADD TO CART'), leadsTo: button('VIEW CART') },
  { name: 'bag', target: button('VIEW CART'), leadsTo: byText('Shopping Cart (1)') },
  { name: 'checkout', target: button('CHECKOUT'), leadsTo: button('CONTINUE AS A GUEST') },
  { name: 'checkout as a guest', target: button('CONTINUE AS A GUEST'), leadsTo: byText('ORDER SUMMARY') },
  { name: 'shipping address', target: button('SHIPPING ADDRESS'), leadsTo: button('SAVE & CONTINUE') },
];

/** A shopper looks at a screen before the next tap; meanwhile the app gets ready for it. */
const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let turn = 0; turn < 10; turn += 1) {
      await new Promise(resolve => requestIdleCallback(resolve));
      await new Promise(resolve => setTimeout(resolve, 50));
    }
  });

/** Notes how long each press, release and click waits for the picture that answers it. */
const watchAnswers = (page: Page) =>
  page.evaluate(() => {
    const answers: { begin: number; duration: number }[] = [];
    Object.assign(window, { answers });
    new PerformanceObserver(list => {
      for (const { startTime, duration, name } of list.getEntries()) {
        if (/^(pointer|touch|mouse)?(down|up|start|end|click)$/.test(name)) {
          answers.push({ begin: startTime, duration });
        }
      }
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });

async function measureTap(page: Page, { target, leadsTo }: Tap) {
  await page.evaluate(seen, target);
  await rest(page);
  const begin = await page.evaluate(() => {
    addEventListener('pointerup', event => Object.assign(window, { released: event.timeStamp }), {
      capture: true,
      once: true,
    });
    return performance.now();
  });
  await tap(page, target);
  const end = await page.evaluate(seen, leadsTo);
  // Its picture is noted a little later.
  await page.waitForTimeout(100);
  return page.evaluate(
    times => {
      const { answers, released } = window as unknown as {
        answers: { begin: number; duration: number }[];
        released: number;
      };
      const own = answers.filter(answer => answer.begin >= times.begin && answer.begin <= times.end);
      return { answer: Math.max(0, ...own.map(({ duration }) => duration)), screen: times.end - released };
    },
    { begin, end },
  );
}

/** Taps through the shop on a slow phone, with a finger's events. */
export async function measureTaps(browser: Browser, address: string) {
  const results = TAPS.map(() => ({ answer: [] as number[], screen: [] as number[] }));
  for (let run = 0; run < RUNS; run += 1) {
    const { context, page, session } = await openPhone(browser);
    await page.goto(address);
    await passOnboarding(page);
    await setConditions(session, { slowdown: 4 });
    await watchAnswers(page);
    for (const [index, step] of TAPS.entries()) {
      const { answer, screen } = await measureTap(page, step);
      results[index]!.answer.push(answer);
      results[index]!.screen.push(screen);
    }
    await context.close();
  }
  const show = (values: number[]) => `${Math.round(median(values))} ms`;
  return Object.fromEntries(
    TAPS.map(({ name }, index) => {
      const { answer, screen } = results[index]!;
      return [name, { 'next picture': show(answer), 'new screen': show(screen) }];
    }),
  );
}
