import { useEffect } from 'react';

import { doGetCategories } from '@/catalog/categories/operations';
import { getAllCategories } from '@/catalog/categories/selectors';
import { findCategoryNode, makeCategoryTree } from '@/catalog/categories/tree';
import { onLinkOpened } from '@/platform/deepLinks';
import type { OpenedLink } from '@/platform/deepLinks/types';
import { getStore, getStoreState } from '@/store/getStore';

import { chooseScreen } from './links/chooseScreen';
import { rootNavigate, rootNavigationPush } from '../rootNavigation';
import type { RouteTarget } from '../routeParams';
import { useOpenAboveHome } from './useOpenAboveHome';

const findCategory = (id: number) =>
  findCategoryNode(makeCategoryTree(getAllCategories(getStoreState().categories).result), id);

async function findTarget(link: OpenedLink): Promise<RouteTarget | undefined> {
  const target = chooseScreen(link, findCategory);
  if (target || link.params?.categoryId === undefined) return target;
  // At a first start the categories may still be on their way.
  await getStore().dispatch(doGetCategories());
  return chooseScreen(link, findCategory);
}

/** There is one home; every other screen opens on top, also when there is one of its kind already. */
const open = ({ name, params }: RouteTarget) =>
  name === 'HomeTabs' ? rootNavigate(name) : rootNavigationPush(name, params);

/** Follows links into the app. One that the app can't place does nothing. */
export function useSetupBranchDeepLinking() {
  const openAboveHome = useOpenAboveHome();

  useEffect(() => {
    const follow = async (link: OpenedLink) => {
      const target = link.error ? undefined : await findTarget(link);
      if (target) openAboveHome(() => open(target));
    };
    return onLinkOpened(link => void follow(link));
  }, [openAboveHome]);
}
