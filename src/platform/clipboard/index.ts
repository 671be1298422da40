import { setStringAsync } from 'expo-clipboard';

/** Fails where a browser refuses. */
export async function copyText(text: string): Promise<void> {
  if (!(await setStringAsync(text))) throw new Error('The clipboard takes no text');
}
