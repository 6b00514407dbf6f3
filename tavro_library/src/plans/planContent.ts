/*
 * Links plans and add-ons to their catalogue content. The ids are collected first, and once the
 * contents have arrived they are matched back by the same ids: the name for a plan or add-on, the
 * allowance id for an extra. Plans and add-ons may be found among nested variants, extras among
 * the products themselves. Attaching gives new objects and leaves those passed in as they were.
 */
import type { CatalogueContentProduct, ContentVariants } from '../catalogue/contentProduct';
import { mapCatalogueProduct } from '../catalogue/mapCatalogueProduct';
import { TypePillEnum } from '../foundation/values/allowances';
import type { AccountAddon, AccountPlan, ExtraAllowance } from './accountPlans';

/**
 * Extras are read from the entries of type `available`, so those of other types are not asked for.
 */
const listExtraAllowances = ({ extras = [] }: AccountPlan) =>
  extras.flatMap((entry) => (entry.type === TypePillEnum.available ? (entry.extras ?? []) : []));

/** What the content server is asked for: plans, their extra allowances, and add-ons. */
export const collectPlanContentIds = (
  plans: readonly AccountPlan[],
  addons: readonly AccountAddon[],
) => [
  ...new Set([
    ...plans.flatMap((plan) => [
      plan.name,
      ...listExtraAllowances(plan).map(({ allowanceId }) => allowanceId),
    ]),
    ...addons.map(({ name }) => name),
  ]),
];

/**
 * Goes down through the nested variants, but not below one that matches. Among several matches on
 * a level the last wins. Copying the variant with `productId` gives it the id as a definite
 * string, which the result type needs.
 */
const findVariant = (
  productId: string,
  { variants = [] }: ContentVariants = {},
): CatalogueContentProduct | undefined =>
  variants
    .map((variant) =>
      variant.productId === productId
        ? { ...variant, productId }
        : findVariant(productId, variant.variantsData),
    )
    .filter((variant) => variant !== undefined)
    .at(-1);

/** A product, or else the last variant with the id. */
const findContentByProductId = (contents: readonly CatalogueContentProduct[], productId: string) =>
  contents.find((product) => product.productId === productId) ??
  findVariant(productId, { variants: [...contents] });

const describeProduct = (
  contents: readonly CatalogueContentProduct[],
  productId: string,
  language: string,
) => {
  // Without a match this gives undefined, and `details` stays undefined rather than failing.
  const content = findContentByProductId(contents, productId);
  return content && mapCatalogueProduct(content, language);
};

/** An allowance without content keeps the name that it has in the usage. */
const attachAllowanceContent = (
  extra: ExtraAllowance,
  contents: readonly CatalogueContentProduct[],
  language: string,
): ExtraAllowance => {
  // Compares products alone and doesn't search their variants, unlike the lookup for plans.
  const product = contents.find(({ productId }) => productId === extra.allowanceId);
  if (!product) return extra;
  const { content } = mapCatalogueProduct(product, language);
  // The title replaces the name when there is one; content without a title in this language leaves
  // the name alone.
  return { ...extra, content, name: content?.title ?? extra.name };
};

/**
 * Entries of other types are passed on unchanged, matching what was collected. A plan without
 * extras keeps them undefined.
 */
export const attachPlanContentDetails = (
  language: string,
  plans: readonly AccountPlan[],
  contents: readonly CatalogueContentProduct[],
) =>
  plans.map((plan): AccountPlan => ({
    ...plan,
    details: describeProduct(contents, plan.name, language),
    extras: plan.extras?.map((entry) =>
      entry.type === TypePillEnum.available
        ? {
            ...entry,
            extras: entry.extras?.map((extra) => attachAllowanceContent(extra, contents, language)),
          }
        : entry,
    ),
  }));

/**
 * Add-ons are looked up by name, as plans are, and have no extras to fill.
 */
export const attachAddonContentDetails = (
  language: string,
  addons: readonly AccountAddon[],
  contents: readonly CatalogueContentProduct[],
) =>
  addons.map((addon): AccountAddon => ({
    ...addon,
    details: describeProduct(contents, addon.name, language),
  }));
