/*
 * Builds the categories that the shop shows by joining those of the back end with their texts and
 * pictures from the content. Each content entry is matched to a server category by id and mapped
 * into one flat list, from which both the top level and the categories below it are taken.
 * Configuration decides which category is the one for plans, and a switch passed in decides
 * whether top categories paid with points appear.
 */
import type { CategoryContent } from '../foundation/calls/deliveryContent';
import type { ServerCategory } from '../foundation/calls/productManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { type ContentPicture, ImageParser } from '../foundation/helpers/contentPictures';
import {
  categoryHasChildren,
  getChildCategories,
  hasPointsProductTag,
} from '../foundation/helpers/shopCategories';

/** A category of the shop. */
export interface CatalogueCategory {
  id: string;
  name: string;
  title: string;
  isRoot: boolean;
  parentId?: string;
  hasChildren: boolean;
  isPlanCategory: boolean;
  /** What it sells is paid for with loyalty points. */
  isPointsCategory: boolean;
  banner?: { images: ContentPicture; url?: string; backgroundColor?: string };
  /**
   * Zero when the content gives none or something that isn't a number.
   */
  sortWeight: number;
  /** The categories below it. */
  productCategory?: CatalogueCategory[];
}

/**
 * Letter case doesn't count. Nothing matches while no identifier is configured, since a text never
 * equals undefined.
 */
function isPlansName(name?: string) {
  const { plansCategoryNameIdentifier } = getConfigs().shop;
  return name !== undefined && name.toLowerCase() === plansCategoryNameIdentifier?.toLowerCase();
}

const mapCategory = (category: ServerCategory, content: CategoryContent): CatalogueCategory => {
  const { id, name = '', isRoot = false, parentId } = category;
  const { title = '', banner, productUrl: url, backgroundColor, sortWeight } = content;
  return {
    id,
    name,
    title,
    isRoot,
    parentId,
    hasChildren: categoryHasChildren(category),
    isPlanCategory: isPlansName(category.name),
    isPointsCategory: hasPointsProductTag(category),
    banner: banner?.renditions && {
      images: ImageParser.parseRenditionImages(banner),
      url,
      backgroundColor,
    },
    sortWeight: Number(sortWeight) || 0,
  };
};

/** The categories that have both offers and a title, in the order of their contents. */
export function mapShopCategories({
  serverCategories,
  content,
  isPelmar1855LoyaltyIt2Enabled,
}: {
  serverCategories: readonly ServerCategory[];
  content: readonly CategoryContent[];
  isPelmar1855LoyaltyIt2Enabled: boolean;
}) {
  const categories = content.flatMap((entry) => {
    const category = serverCategories.find(({ id }) => id === entry.id);
    return category ? mapCategory(category, entry) : [];
  });
  // Children are looked up in the whole joined list, because the filters here leave only roots.
  return categories
    .filter(({ isRoot, title }) => isRoot && title)
    .filter(({ isPointsCategory }) => !isPointsCategory || isPelmar1855LoyaltyIt2Enabled)
    .map((category) => ({
      ...category,
      productCategory: category.hasChildren ? getChildCategories(categories, category) : undefined,
    }));
}
