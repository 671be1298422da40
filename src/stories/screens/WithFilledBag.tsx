import { useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { doFetchBagDetails, doPostBagItem } from '@/bag/operations';
import { getBagCount } from '@/bag/slice';
import { fetchProductDetails } from '@/catalog/requests/products';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { useIsUserInitialized } from '@/session/hooks';
import type { Operation } from '@/store/actions';
import { useStoreDispatch } from '@/store/hooks';

import { SAMPLE_PRODUCTS } from '../navigation/routes';

const fillBag = (): Operation => async (dispatch, getState) => {
  await dispatch(doFetchBagDetails());
  if (getBagCount(getState().bag) > 0) return;

  const productId = SAMPLE_PRODUCTS.SHOES;
  const product = await fetchProductDetails(productId);
  const [offer] = product.sizes.flatMap(({ sizeId, scale, variants }) =>
    variants
      .filter(({ quantity }) => quantity > 0)
      .map(({ merchantId }) => ({ merchantId, size: Number(sizeId), scale: Number(scale) })),
  );
  if (offer) await dispatch(doPostBagItem(product, { ...offer, productId, quantity: 1 }));
};

/** Puts a product into the bag before it renders its children, because a checkout can't start with an empty bag. */
export function WithFilledBag({ children }: PropsWithChildren) {
  const dispatch = useStoreDispatch();
  const isUserInitialized = useIsUserInitialized();
  const [isFilled, setIsFilled] = useState(false);

  useEffect(() => {
    const show = () => setIsFilled(true);
    if (isUserInitialized) dispatch(fillBag()).then(show, show);
  }, [dispatch, isUserInitialized]);

  // If this fails, the screens show the error.
  return isFilled || !isUserInitialized ? children : <FullHeightLoading />;
}
