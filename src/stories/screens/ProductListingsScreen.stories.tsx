import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import {
  ProductListingsScreenStoryConfig,
  ProductListingsScreenStoryConfigWithSubCat,
} from '../navigation/routes';

export default { title: 'Screens|PLP' };

export const SingleCategory = makeStoryWithNavigation([ProductListingsScreenStoryConfig], true);
export const MultiCategories = makeStoryWithNavigation([ProductListingsScreenStoryConfigWithSubCat], true);

SingleCategory.storyName = 'Single Category';
MultiCategories.storyName = 'Multi Categories';
