import { useEffect } from 'react';

import { useFetchProduct, useProduct } from '@/catalog/products/hooks';
import { SelectSizeItem as Cell } from '@/catalog/sizePicker/SelectSizeItem';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { OVCConfigOverrideContext } from '@/ovcConfig/siteFeatures';

import { useStoryInput } from '../browser/storyInputs';
import { SAMPLE_PRODUCTS } from '../navigation/routes';

export default { title: 'Other' };

const productId = SAMPLE_PRODUCTS.SHOES;

export const SelectSizeItem = () => {
  const hasSilentSale = useStoryInput('Silent Sale', false);
  const hasNotifyMeLabel = useStoryInput('Has not Notify Me label', false);
  const state = useProduct(productId);
  const fetchProduct = useFetchProduct({ productId });

  useEffect(() => {
    if (!state.product) fetchProduct();
  }, [state, fetchProduct]);

  if (!state.product) return null;
  const { sizes } = state.product;
  return (
    <OVCConfigOverrideContext value={{ hasSilentSale }}>
      <MKScrollView contentContainerStyle={{ alignItems: 'center' }}>
        {sizes.map(size => (
          <Cell
            hasNotifyMeLabel={hasNotifyMeLabel}
            hasSilentSale={hasSilentSale}
            index={0}
            itemsPerRow={1}
            key={size.sizeId}
            margin={8}
            onSizePress={() => {}}
            productId={productId}
            selected={false}
            size={size}
            sizesCount={sizes.length}
            sizeScaleData={{ isLoading: false }}
            width={100}
          />
        ))}
      </MKScrollView>
    </OVCConfigOverrideContext>
  );
};
