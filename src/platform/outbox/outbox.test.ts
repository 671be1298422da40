import { createOutbox } from './index';

const REFUSAL = Object.assign(new Error('500'), { response: {} });

test('requests leave one by one, and a refusal stops none', async () => {
  const send = createOutbox();
  const events: string[] = [];
  const request = (name: string, end: () => unknown) => async () => {
    events.push(`${name} starts`);
    await new Promise(setImmediate);
    events.push(`${name} ends`);
    return end();
  };
  const refused = send(request('a', () => Promise.reject(REFUSAL)));
  const answered = send(request('b', () => 'answer'));
  await expect(refused).rejects.toBe(REFUSAL);
  await expect(answered).resolves.toBe('answer');
  expect(events).toEqual(['a starts', 'a ends', 'b starts', 'b ends']);
});

test('on a phone every request is tried, whatever became of the last one', async () => {
  const send = createOutbox();
  await expect(send(() => Promise.reject(new Error('timeout')))).rejects.toThrow('timeout');
  await expect(send(async () => 'answer')).resolves.toBe('answer');
});

test.each([
  ['does not answer', new Error('timeout'), 1],
  ['refuses everything', REFUSAL, 3],
])('a service that %s is left alone for a while', async (_, failure, tries) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const send = createOutbox(30000);
  const request = jest.fn().mockRejectedValue(failure);
  await Promise.allSettled(Array.from({ length: 9 }, () => send(request)));
  expect(request).toHaveBeenCalledTimes(tries);

  now.mockReturnValue(60000);
  request.mockResolvedValue('answer');
  await expect(send(request)).resolves.toBe('answer');
});
