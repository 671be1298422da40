import { intervalToDuration } from 'date-fns/intervalToDuration';
import { useSyncExternalStore } from 'react';

import type { AnnouncementModule } from './homeModules';

/** Ticks on the full second, so that the countdown is exact. */
function tickEverySecond(onTick: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(tick, 1000 - (Date.now() % 1000));
  };
  const tick = () => {
    onTick();
    wait();
  };
  wait();
  return () => clearTimeout(timer);
}
const rest = () => () => undefined;

const getSecond = () => Math.floor(Date.now() / 1000);

const isValid = (date: Date) => !Number.isNaN(date.getTime());

/** The current text of an announcement. It updates every second while a countdown is running and visible. */
export function useCountdown(
  { text, dates }: AnnouncementModule,
  isInSight: boolean,
): { label: string; hasEnded: boolean } {
  const start = new Date(dates?.startDateTime ?? '');
  const end = new Date(dates?.endDateTime ?? '');
  const isCounting = isValid(start) && isValid(end);
  const second = useSyncExternalStore(isCounting && isInSight ? tickEverySecond : rest, getSecond);

  const hasEnded = isValid(end) && second * 1000 >= end.getTime();
  const label = isCounting && !hasEnded ? makeCountdownAnnouncementLabel({ text, start, end }) : text;
  return { label, hasEnded };
}

const toDigits = (value = 0) => String(value).padStart(2, '0');

/** The text, from the start on with the time that is left until the end: "Sale ends in 02:03:04:05". */
export function makeCountdownAnnouncementLabel({
  text,
  start,
  end,
}: {
  text: string;
  start: Date;
  end: Date;
}) {
  const now = new Date();
  if (now < start) return text;
  const { months, days, hours, minutes, seconds } = intervalToDuration({ start: now, end });
  const parts = [days, hours, minutes, seconds].map(toDigits);
  return `${text} ${(months ? [toDigits(months), ...parts] : parts).join(':')}`;
}
