import type { Category } from '../requests/categories';

/** Its id is its key in the parent's map. */
export type CategoryNode = Pick<Category, 'name' | 'gender' | 'uuid'> & { subCategories: CategoryTree };

export type CategoryTree = { [categoryId: number]: CategoryNode };

/** A category whose parent is missing has no place in the tree. */
export function makeCategoryTree(categories: readonly Category[], parentId?: number): CategoryTree {
  const children = categories.filter(category => (category.parentId ?? undefined) === parentId);
  return Object.fromEntries(
    children.map(({ id, name, gender, uuid }) => [
      id,
      { name, gender, uuid, subCategories: makeCategoryTree(categories, id) },
    ]),
  );
}

/** The category with this id, wherever it stands. */
export function findCategoryNode(tree: CategoryTree, wantedId: number): CategoryNode | undefined {
  for (const [id, node] of Object.entries(tree)) {
    const found = Number(id) === wantedId ? node : findCategoryNode(node.subCategories, wantedId);
    if (found) return found;
  }
  return undefined;
}
