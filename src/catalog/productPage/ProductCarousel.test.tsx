/*
 * Checks two behaviours of the carousel through what it renders: opening the larger pictures, and
 * falling back to a placeholder after the thumbnail fails.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Icons } from '@/assets/icons';

import { ProductCarousel } from './ProductCarousel';

const showPictures = jest.fn();
/**
 * One picture and a thumbnail: the least with which the thumbnail is rendered and the list isn't
 * empty.
 */
const open = () =>
  render(
    <ProductCarousel
      arePageDotsShown
      images={['https://shop.example/large.webp']}
      isFocused
      name="Scree Trail Mid"
      scrollEnabled
      setActivePage={jest.fn()}
      setIsSlideShowVisible={showPictures}
      thumbnailUrl="https://shop.example/small.webp"
    />,
  );

test('the words that promise larger pictures open them', async () => {
  await open();
  await fireEvent.press(screen.getByText('Tap Image to Zoom'));
  expect(showPictures).toHaveBeenCalledWith(true);
});

test('a placeholder stands in where the tapped picture is no longer kept', async () => {
  await open();
  const findPictures = (source: unknown) =>
    screen.container.queryAll(({ type, props }) => type === 'Image' && props.source === source);
  // Found by the end of its address, as the large picture has the same type.
  const [thumbnail] = screen.container.queryAll(({ props }) => props.source?.uri?.endsWith('small.webp'));
  expect(findPictures(Icons.mkPlaceholder)).toHaveLength(0);
  // The error makes the carousel forget its thumbnail, which turns on the loading placeholder of
  // the large picture.
  await fireEvent(thumbnail!, 'error');
  expect(findPictures(Icons.mkPlaceholder)).toHaveLength(1);
});
