import type { CategoryNode } from '@/catalog/categories/tree';
import { commonTexts } from '@/localization/texts/commonTexts';

type CategoryFields = Omit<CategoryNode, 'subCategories'>;

export interface SubcategoryRow extends CategoryFields {
  /** The category's. */
  id: string;
  label: string;
}

export interface CategoryRow extends SubcategoryRow {
  /** Rows that show when this one opens. */
  subListData?: SubcategoryRow[];
}

const getFields = ({ name, gender, uuid }: CategoryNode): CategoryFields => ({ name, gender, uuid });

/** The entries stand in ascending order of their ids: so does an object keep keys that are numbers. */
const getChildren = ({ subCategories }: CategoryNode): [id: string, node: CategoryNode][] =>
  Object.entries(subCategories);

const makeRow = ([id, node]: [string, CategoryNode], label = node.name): SubcategoryRow => ({
  ...getFields(node),
  id,
  label,
});

function transformSubCategories(entry: [string, CategoryNode]): CategoryRow {
  const children = getChildren(entry[1]);
  if (children.length === 0) return makeRow(entry);
  const subListData = [makeRow(entry, commonTexts.viewAll), ...children.map(child => makeRow(child))];
  return { ...makeRow(entry), subListData };
}

/** A category as a list that opens: all of it, what is new, then its subcategories. */
export function transformCategories(node: CategoryNode | undefined, parentId: number): CategoryRow[] {
  if (!node) return [];
  const entry: [string, CategoryNode] = [String(parentId), node];
  return [
    makeRow(entry, `${commonTexts.viewAll} ${node.name}`),
    makeRow(entry, commonTexts.newIn),
    ...getChildren(node).map(transformSubCategories),
  ];
}
