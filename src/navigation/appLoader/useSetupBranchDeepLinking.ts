import { useEffect } from 'react';

import { querifyApiCall } from '@/api/queryClient';
import { getAllCategories } from '@/catalog/categories/slice';
import { findCategoryNode, makeCategoryTree } from '@/catalog/categories/tree';
import { fetchCategories } from '@/catalog/requests/categories';
import type { Category } from '@/catalog/requests/categories';
import { onLinkOpened } from '@/platform/deepLinks';
import type { OpenedLink } from '@/platform/deepLinks/types';
import { noteOpened } from '@/platform/restart';
import { getStoreState } from '@/store/getStore';

import { navigateToCheckout } from '../navigateToCheckout';
import { rootNavigate, rootNavigationPush } from '../rootNavigation';
import type { RouteTarget } from '../routeParams';
import { chooseScreen } from './links/chooseScreen';
import { useOpenAboveHome } from './useOpenAboveHome';

const chooseAmong = (link: OpenedLink, categories: readonly Category[]) =>
  chooseScreen(link, id => findCategoryNode(makeCategoryTree(categories), id));

async function findTarget(link: OpenedLink): Promise<RouteTarget | undefined> {
  const target = chooseAmong(link, getAllCategories(getStoreState().categories).result);
  if (target || link.params?.categoryId === undefined) return target;
  // The category may be new, and at a first start all of them may still be on their way.
  const categories = await querifyApiCall({ queryKey: 'fetch-categories', queryFn: fetchCategories });
  return chooseAmong(link, categories);
}

/**
 * There is one home, and one checkout, which depends on the region; every other screen opens on top, also when there is
 * one of its kind already.
 */
function open({ name, params }: RouteTarget): void {
  if (name === 'HomeTabs') rootNavigate(name);
  else if (name === 'CheckoutStackNavigator' || name === 'NewCheckoutStackNavigator') navigateToCheckout();
  else rootNavigationPush(name, params);
}

/** Follows links into the app. One that the app can't place does nothing. */
export function useSetupBranchDeepLinking() {
  const openAboveHome = useOpenAboveHome();

  useEffect(() => {
    let arrived = 0;
    let lastOpened = 0;

    const follow = async (link: OpenedLink) => {
      const place = ++arrived;
      const target = link.error ? undefined : await findTarget(link).catch(() => undefined);
      // A link that had to wait doesn't cover what a later one has opened.
      if (!target || place < lastOpened) return;
      lastOpened = place;
      openAboveHome(() => {
        noteOpened('link');
        open(target);
      });
    };
    return onLinkOpened(link => void follow(link));
  }, [openAboveHome]);
}
