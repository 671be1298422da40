import type { Operation } from '@/store/actions';

export const doGetCategories = (): Operation => async () => undefined;
export const doGetCategoriesTop = (): Operation => async () => undefined;
