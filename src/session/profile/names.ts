export type SplitName = { firstName: string; lastName: string };

/** The first and the last word of a full name; what stands between them is dropped. */
function split(fullName: string): SplitName {
  const words = fullName.replace(/\s{2,}/g, ' ').split(' ');
  return { firstName: words[0] ?? '', lastName: words.length > 1 ? (words.at(-1) ?? '') : '' };
}

let last: { fullName: string; result: SplitName } | undefined;

/** Gives the same record again while the name stays the same. */
export function getSplitNameFromFullName(fullName: string = ''): SplitName {
  if (last?.fullName !== fullName) last = { fullName, result: split(fullName) };
  return last!.result;
}
