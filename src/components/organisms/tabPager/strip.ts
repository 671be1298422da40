/**
 * The offset at which each title is centred, calculated from the widths of the titles. The first title is centred at 0.
 */
export function getStripStops(widths: readonly number[], margin: number): number[] {
  const stops = [0];
  for (let tab = 1; tab < widths.length; tab++) {
    const distance = ((widths[tab - 1] as number) + (widths[tab] as number)) / 2 + 2 * margin;
    stops.push((stops[tab - 1] as number) + distance);
  }
  return stops;
}

/** The tab that the strip shows after a move, as a number between two tabs while it is between them. */
export function getTabAt(stops: readonly number[], x: number): number {
  const next = stops.findIndex((stop, tab) => tab > 0 && x <= stop);
  const end = next < 0 ? stops.length - 1 : next;
  const [before, after] = [stops[end - 1] as number, stops[end] as number];
  return end - 1 + (x - before) / (after - before);
}

/** The nearest tab. From the middle between two, the strip returns to the one where the drag began. */
export const findNearestTab = (tab: number, isForward: boolean): number =>
  isForward ? Math.ceil(tab - 0.5) : Math.floor(tab + 0.5);
