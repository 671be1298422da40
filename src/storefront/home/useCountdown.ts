import { useSyncExternalStore } from 'react';

import { makeCountdownAnnouncementLabel } from './countdownLabel';
import type { AnnouncementModule } from './homeModules';

function tickEverySecond(onTick: () => void) {
  const timer = setInterval(onTick, 1000);
  return () => clearInterval(timer);
}
const rest = () => () => undefined;

const getSecond = () => Math.floor(Date.now() / 1000);

const isValid = (date: Date) => !Number.isNaN(date.getTime());

/** What an announcement says at this second. It is drawn anew every second while it counts and is in sight. */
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
