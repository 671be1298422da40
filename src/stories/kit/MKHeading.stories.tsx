/*
 * Shows the headings of the app: the default and gray title types, one that can be pressed, one
 * paired with a value, and the search banners. All are drawn from fixed props, with handlers that
 * do nothing.
 */
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKHeadingWithValue } from '@/components/atoms/MKHeadingWithValue';
import { MKImage } from '@/components/atoms/MKImage';
import { MKView } from '@/components/atoms/MKView';
import { SearchBanner } from '@/components/atoms/SearchBanner';
import { Images } from '@/assets/images';
import { SharedStyles } from '@/styles/layout';

export default { title: 'Kit/MKHeading' };

export const White = () => <MKHeading style={{ margin: 20 }}>New releases</MKHeading>;

export const Gray = () => <MKHeading titleType="gray">Shipping address</MKHeading>;

/**
 * The children are a string and an image, so this heading lays out a row and not just text. JSX
 * trims the line breaks around the words.
 */
export const ToPress = () => (
  <MKHeading alignItems="center" onPress={() => {}} style={SharedStyles.rowSpaceBetween} titleType="gray">
    Recently viewed
    <MKImage image="grayRightArrow" resizeMode="contain" size={12.5} />
  </MKHeading>
);

export const WithValue = () => (
  <MKView pAllpx={20}>
    <MKHeadingWithValue title="order number" value="4821 0093" />
  </MKView>
);

/**
 * The fragment adds no view around the banners. Only the second is marked as last.
 */
export const Banners = () => (
  <>
    <SearchBanner image={Images.nikeCommonBanner} onPress={() => {}} title="Shop Nike" />
    <SearchBanner image={Images.jordanCommonBanner} isLast onPress={() => {}} title="购买 Jordan" />
  </>
);
