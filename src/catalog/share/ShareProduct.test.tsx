import { render, screen, userEvent } from '@testing-library/react-native';

import { share } from '@/platform/share';

import { makeDetails } from '../testing/products';
import { ShareProduct } from './ShareProduct';

jest.mock('@/platform/share', () => ({ share: jest.fn() }));
const sheet = jest.mocked(share);

test('tells that the link was copied where there is no sheet', async () => {
  sheet.mockResolvedValue({ wasShared: true, activityType: 'copy' });
  const setBanner = jest.fn();
  await render(<ShareProduct product={makeDetails()} setFlashBannerProps={setBanner} />);
  await userEvent.setup().press(screen.getByRole('button'));
  expect(setBanner).toHaveBeenCalledWith({ visible: true, text: 'Link copied' });
});
