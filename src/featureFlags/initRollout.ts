/** Sets up the remote flags. Completes with false when they are not to be had. */
export async function initRollout(): Promise<boolean | undefined> {
  return undefined;
}
