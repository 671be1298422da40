import { holdConnection } from './connections.web';

test('however many services hang, they hold two connections, and the next in line gets a free one', async () => {
  const started: string[] = [];
  const endings: Record<string, () => void> = {};
  const request = (name: string) =>
    holdConnection(() => {
      started.push(name);
      return new Promise<void>((resolve, reject) => {
        endings[name] = name === 'a' ? () => reject(new Error('timeout')) : resolve;
      });
    });

  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map(request);
  expect(started).toEqual(['a', 'b']);
  endings.a!();
  await expect(a).rejects.toThrow('timeout');
  expect(started).toEqual(['a', 'b', 'c']);
  endings.b!();
  endings.c!();
  await Promise.all([b, c]);
  endings.d!();
  await d;

  void request('e');
  void request('f');
  void request('g');
  expect(started).toEqual(['a', 'b', 'c', 'd', 'e', 'f']);
});
