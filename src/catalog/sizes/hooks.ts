import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import { useCMSSiteKeys } from '@/ovcConfig/siteKeys';

import { GENDER } from '../model/enumerations';
import { getGenderFromProduct } from '../model/identity';
import type { ProductCategory } from '../model/types';
import { useProduct, useProductSizeScale } from '../products/hooks';
import type { SizeScaleEntry } from '../products/slice';
import { fetchProductSizeGuides } from '../requests/products';
import {
  findPlatformCode,
  leaveOutOtherGenders,
  makeSizeLabel,
  needsSizeGuide,
  putWomensColumnsFirst,
} from './sizeLabel';
import type { SizeLabel } from './sizeLabel';

/** How a product's sizes read in US sizes. The shop switches that off for some top-level categories. */
export function useSizeScale(
  productId: number | undefined,
  categories: readonly ProductCategory[] | undefined,
): { sizeScaleData?: SizeScaleEntry } {
  const { blockedScalesByCategories } = useCMSSiteKeys();
  const sizeScale = useProductSizeScale(productId);
  const top = categories?.find(({ parentId }) => parentId === 0);
  return { sizeScaleData: top && blockedScalesByCategories.includes(top.id) ? undefined : sizeScale };
}

type SizeOfProduct = {
  productId: number;
  sizeScaleAbbreviation?: string;
  sizeDescription: string;
  sizeId?: string;
  /** Adds "Mens" and the like. */
  shouldAddGenderLabel?: boolean;
  /** From `useSizeScale`. */
  sizeScaleData?: SizeScaleEntry;
};

export function useSizeDescriptionWithLocaleContext({
  productId,
  sizeScaleAbbreviation: scaleAbbreviation,
  sizeDescription,
  sizeId,
  shouldAddGenderLabel = true,
  sizeScaleData,
}: SizeOfProduct): SizeLabel & { /** The label may still change. */ isLoading: boolean } {
  const { product, isLoading: isProductLoading } = useProduct(productId);
  const platformCode = findPlatformCode(sizeScaleData, sizeId);
  const needsGuide = needsSizeGuide(scaleAbbreviation, platformCode);
  const { data: guide, status } = useSizeGuideForProductId(productId, { enabled: needsGuide });
  const isLoading =
    (isProductLoading && !product) || (needsGuide && (!!sizeScaleData?.isLoading || status === 'loading'));
  const gender = product ? getGenderFromProduct(product) : '';
  const genderSuffix = shouldAddGenderLabel && gender ? ` ${gender}` : '';
  const genderCode = product?.result.gender;
  return useMemo(() => {
    const sizeGuide = guide && leaveOutOtherGenders(guide, genderCode);
    return {
      ...makeSizeLabel({ sizeDescription, scaleAbbreviation, platformCode, sizeGuide, genderSuffix }),
      isLoading,
    };
  }, [sizeDescription, scaleAbbreviation, platformCode, guide, genderCode, genderSuffix, isLoading]);
}

type Context = { queryKey: readonly [string, number] };

/** The cache takes null for nothing. */
const queryProductSizeGuidesById = async ({ queryKey: [, productId] }: Context) =>
  (await fetchProductSizeGuides(productId)) ?? null;

type Options = { enabled?: boolean; staleTime?: number };

export function useSizeGuideForProductId(productId: number, options?: Options) {
  const { data, status, error, fetchStatus } = useQuery({
    queryKey: ['sizeguides', productId] as const,
    queryFn: queryProductSizeGuidesById,
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
    ...options,
  });
  const isIdle = status === 'pending' && fetchStatus === 'idle';
  const isForWomen = useProduct(productId).product?.result.gender === GENDER.WOMEN;
  return useMemo(
    () => ({
      data: data && isForWomen ? putWomensColumnsFirst(data) : (data ?? undefined),
      status: status === 'pending' ? (isIdle ? 'idle' : 'loading') : status,
      error,
    }),
    [data, isForWomen, status, isIdle, error],
  );
}
