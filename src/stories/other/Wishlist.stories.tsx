import { Wishlist as Body } from '@/bag/favorites/Wishlist';
import { MKContainer } from '@/components/atoms/MKContainer';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';

export default { title: 'Other' };

const WishlistScreen = () => (
  <MKContainer>
    <Body setFlashBannerProps={() => {}} />
  </MKContainer>
);

export const Wishlist = makeStoryWithNavigation([{ name: 'Wishlist', component: WishlistScreen }], true);
