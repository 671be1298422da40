import { render, screen, userEvent } from '@testing-library/react-native';

import * as deepLinks from '@/platform/deepLinks';
import { share } from '@/platform/share';

import type { ProductDetails } from '../model/types';
import { makeDetails } from '../testing/products';
import { ShareProduct, shareProduct } from './ShareProduct';

jest.mock('@/platform/share');

const SHOE = {
  slug: 'court-classic',
  imageGroups: [],
  price: { priceExclTaxes: 90 },
  result: { id: 7, shortDescription: 'Court Classic', description: 'A shoe', brand: { name: 'Mirelka' } },
} as unknown as ProductDetails;

const release = jest.fn();
const generateShortUrl = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  generateShortUrl.mockResolvedValue({ url: 'https://link/1' });
  jest.spyOn(deepLinks, 'createBranchUniversalObject').mockResolvedValue({ generateShortUrl, release });
});

test('the short link is shared, and the sharing is logged before its content is freed', async () => {
  jest.mocked(share).mockResolvedValue({ wasShared: true });
  jest
    .mocked(deepLinks.logBranchEvent)
    .mockImplementation(async () => expect(release).not.toHaveBeenCalled());
  await shareProduct(SHOE);
  expect(share).toHaveBeenCalledWith({
    title: 'Mirelka',
    message: 'Checkout the Court Classic on Mirelka!',
    url: 'https://link/1',
  });
  expect(deepLinks.logBranchEvent).toHaveBeenCalledWith(expect.objectContaining({ eventName: 'Share' }));
  expect(release).toHaveBeenCalledTimes(1);
});

test.each([
  ['the shopper closes the sheet', () => jest.mocked(share).mockResolvedValue({ wasShared: false })],
  ['the sheet fails', () => jest.mocked(share).mockRejectedValue(new Error('refused'))],
])('nothing is logged and the content is freed when %s', async (_, arrange) => {
  arrange();
  await shareProduct(SHOE).catch(() => undefined);
  expect(deepLinks.logBranchEvent).not.toHaveBeenCalled();
  expect(release).toHaveBeenCalledTimes(1);
});

test('tells that the link was copied where there is no sheet', async () => {
  jest.mocked(share).mockResolvedValue({ wasShared: true, activityType: 'copy' });
  const setBanner = jest.fn();
  await render(<ShareProduct product={makeDetails()} setFlashBannerProps={setBanner} />);
  await userEvent.setup().press(screen.getByRole('button'));
  expect(setBanner).toHaveBeenCalledWith({ visible: true, text: 'Link copied' });
});
