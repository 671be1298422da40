import { intervalToDuration } from 'date-fns/intervalToDuration';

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
