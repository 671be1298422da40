import { createOutbox } from './index';

const refusal = Object.assign(new Error('500'), { response: {} });

test('requests leave one by one, and a refusal stops none', async () => {
  const send = createOutbox();
  const events: string[] = [];
  const request = (name: string, end: () => unknown) => async () => {
    events.push(`${name} starts`);
    await new Promise(setImmediate);
    events.push(`${name} ends`);
    return end();
  };
  const refused = send(request('a', () => Promise.reject(refusal)));
  const answered = send(request('b', () => 'answer'));
  await expect(refused).rejects.toBe(refusal);
  await expect(answered).resolves.toBe('answer');
  expect(events).toEqual(['a starts', 'a ends', 'b starts', 'b ends']);
});

test('a service that does not answer is left alone for a while', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const send = createOutbox();
  const request = jest.fn().mockRejectedValueOnce(new Error('timeout')).mockResolvedValue('answer');
  const results = await Promise.allSettled([send(request), send(request), send(request)]);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  expect(request).toHaveBeenCalledTimes(1);

  now.mockReturnValue(60000);
  await expect(send(request)).resolves.toBe('answer');
});
