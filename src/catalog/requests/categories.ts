import { constants } from '@/api/constants';

import type { GENDER } from '../model/enumerations';
import { getFromPlatform } from './getFromPlatform';

export type Category = {
  id: number;
  name: string;
  gender: GENDER;
  uuid: string;
  /** None at a root. */
  parentId?: number | null;
};

const { categories } = constants.url_paths;

export const fetchCategories = () => getFromPlatform<Category[]>('fetchCategories', categories.main);

/** The platform knows the top categories of one language only. */
export const fetchCategoriesTop = () =>
  getFromPlatform<Category[]>('fetchCategoriesTop', categories.top, { headers: {} });
