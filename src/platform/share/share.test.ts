import { Share } from 'react-native';

import { share } from '.';
import type * as Web from './index.web';

const CONTENT = { title: 'Mirelka', message: 'Checkout the Court Classic!', url: 'https://link/1' };

test('Android shares the message and the link as one text', async () => {
  const open = jest
    .spyOn(Share, 'share')
    .mockResolvedValue({ action: Share.dismissedAction, activityType: undefined });
  await share(CONTENT);
  expect(open).toHaveBeenCalledWith({
    title: 'Mirelka',
    message: 'Checkout the Court Classic!\nhttps://link/1',
  });
});

test('a browser without a share sheet copies what its address bar takes', async () => {
  const writeText = jest.fn();
  Object.assign(navigator, { clipboard: { writeText } });
  await jest.requireActual<typeof Web>('./index.web').share(CONTENT);
  expect(writeText).toHaveBeenCalledWith('https://link/1');
});
