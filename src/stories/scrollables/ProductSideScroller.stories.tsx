import { ProductSideScroller as Scroller } from '@/catalog/scrollers/ProductSideScroller';
import { SeeMoreFooter } from '@/catalog/scrollers/SideScroller';
import { MKContainer } from '@/components/atoms/MKContainer';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import { CartScreenStoryConfig, ProductDetailsScreenStoryConfig } from '../navigation/routes';

export default { title: 'Scrollables' };

const BestSellers = () => (
  <MKContainer>
    <Scroller
      data={undefined}
      ListFooterComponent={<SeeMoreFooter onPress={() => {}} />}
      title="Best Sellers"
    />
  </MKContainer>
);

export const ProductSideScroller = makeStoryWithNavigation([
  { name: 'Product Scroller', component: BestSellers },
  ProductDetailsScreenStoryConfig(),
  CartScreenStoryConfig,
]);
