import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';

import { genderShape } from '../model/shapes';

/** At a root `parentId` is missing. */
export const categoryShape = record({
  id: number,
  name: text,
  gender: maybe(genderShape),
  uuid: maybe(text),
  parentId: maybe(number),
});
export type Category = ValueOf<typeof categoryShape>;

const { categories } = constants.url_paths;

export const fetchCategories = () =>
  request({ name: 'fetchCategories', path: categories.main, answer: list(categoryShape) });

/** The platform knows the top categories of one language only. */
export const fetchCategoriesTop = () =>
  request({ name: 'fetchCategoriesTop', path: categories.top, headers: {}, answer: list(categoryShape) });
