import type { Action } from '@/store/actions';
import type { RootState } from '@/store/rootState';

/** What the header elements show and do of the features above the kit. */
export interface HeaderSources {
  getBagCount: (state: RootState) => number;
  getIsBagLoading: (state: RootState) => boolean;
  /** Formatted amounts, "" without a bag. */
  getBagTotals: (state: RootState) => { subTotal: string; discount: string };
  getWishlistCount: (state: RootState) => number;
  getIsWishlistLoading: (state: RootState) => boolean;
  toggleSearch: () => Action;
}

let sources: HeaderSources | undefined;

/** The root hands them over before it draws. */
export const setHeaderSources = (given: HeaderSources) => {
  sources = given;
};

export function getHeaderSources(): HeaderSources {
  if (!sources) throw new Error('The header elements have no sources yet');
  return sources;
}
