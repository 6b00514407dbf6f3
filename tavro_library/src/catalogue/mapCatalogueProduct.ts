/*
 * Turns a record of the content server into a shop product in one language, with ids for its parts
 * and full addresses for its pictures. Texts are looked up under the language key, and a language
 * without content leaves the product's content undefined instead of borrowing another. Variants
 * may nest: mapVariants and mapProductVariants call each other until a variant has no further
 * choice. Price isn't known here, and stock falls back to available, so that an offer can later be
 * laid over the result.
 */
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { type ContentPicture, ImageParser } from '../foundation/helpers/contentPictures';
import { ProductVariantRepresentationType } from '../foundation/values/catalogue';
import type {
  CatalogueContentProduct,
  ContentVariant,
  ContentVariants,
  ServerProductContent,
} from './contentProduct';
import type { ProductContent, ProductData, ProductVariant } from './productData';

/**
 * An empty id is replaced like a missing one. The made-up id depends on the position, so it moves
 * to another item when the list is reordered.
 */
const withIds = <Item extends { id?: string }>(items: readonly Item[] | undefined, kind: string) =>
  items?.map((item, position) => ({ ...item, id: item.id || `${kind}-${position}` }));

const withFullAddress = <Item extends { image?: ContentPicture }>(item: Item) =>
  item.image ? { ...item, image: ImageParser.parseRenditionImages(item.image) } : item;

/**
 * Parts that need work are taken out first, and the remaining texts pass through unchanged. Ids
 * are given before addresses, though both steps copy the item and leave the server's record as it
 * was.
 */
const mapContent = (
  productId: string,
  { assets, tabs, carrousel, productBenefits, ...texts }: ServerProductContent,
): ProductContent => ({
  ...texts,
  productBenefits: productBenefits?.map(({ name, icon }) => ({
    name,
    icon: icon && ImageParser.parseRenditionImages(icon),
  })),
  assets: assets?.map(ImageParser.parseRenditionImages),
  tabs: withIds(tabs, `${productId}-tab`)?.map(withFullAddress),
  carrousel: carrousel && {
    ...carrousel,
    carrouselItems: withIds(carrousel.carrouselItems, `${productId}-carousel`)?.map(
      withFullAddress,
    ),
  },
});

/** Pictures are often given for the first variant alone: each later one takes the last that came. */
function mapVariants(variants: readonly ContentVariant[], levelId: string, language: string) {
  // Carried from one variant to the next, so the variants must be mapped in order. A nested level
  // starts again with an empty list and doesn't inherit the pictures of its parent. Variants that
  // inherit share the same array, so changing it for one changes it for the others.
  let assets: ContentPicture[] = [];
  return variants.map((variant, position): ProductVariant => {
    const { value, productId, variantsData, content } = variant;
    const { assets: ownAssets, ...texts } = content?.[language] ?? {};
    const label = texts.label || value;
    if (!label) throw new Error('Not able to handle variant');
    if (ownAssets?.length) assets = ownAssets.map(ImageParser.parseRenditionImages);
    // The value comes first: "grey" with product V2 has the id "grey", and V1 without a value has
    // "V1". With neither of these nor a nested name type, the third variant under COLOR becomes
    // "COLOR-2".
    return {
      id: String(value ?? productId ?? variantsData?.nameType ?? `${levelId}-${position}`),
      productId,
      label,
      assets,
      ...(variantsData && mapProductVariants(variantsData, language)),
    };
  });
}

function mapProductVariants(
  { nameType, representationType, content, variants }: ContentVariants,
  language: string,
): Pick<ProductVariant, 'variantGroupDescriptor' | 'variants'> {
  // Without a name type there is no choice to show, even if variants are listed. The empty object
  // adds nothing when spread, so a product keeps its empty variants list.
  if (!nameType) return {};
  const id = String(nameType);
  return {
    variantGroupDescriptor: {
      id,
      label: content?.[language]?.title ?? '',
      representationType: representationType ?? ProductVariantRepresentationType.Normal,
    },
    variants: mapVariants(variants ?? [], id, language),
  };
}

/**
 * An empty title falls back to the name, never to the title of the other language. Any language
 * but Arabic reads the English title.
 */
const getTitle = (
  { name, titleEn, titleAr }: { name: string; titleEn?: string; titleAr?: string },
  language: string,
) => (language === LanguageEnum.AR ? titleAr : titleEn) || name;

function mapAllowanceLimits({ allowanceData, allowanceVoice }: CatalogueContentProduct) {
  // Undefined as a whole when neither limit is given; with just one of them, the other side is
  // undefined.
  if (!allowanceData && !allowanceVoice) return undefined;
  return {
    data: allowanceData && { min: allowanceData.minValue, max: allowanceData.maxValue },
    voice: allowanceVoice && { min: allowanceVoice.minValue, max: allowanceVoice.maxValue },
  };
}

/** What the content server alone tells of a product; its price and stock come from the offer. */
export function mapCatalogueProduct(
  product: CatalogueContentProduct,
  language: string,
): ProductData {
  const { productId, content, detailsPages, variantsData, tags, badges } = product;
  const ownContent = content?.[language];
  // The empty variants list must stand before the spread, which replaces it when there is a
  // choice. Tags and badges become empty lists when null, so callers can loop over them unchecked.
  return {
    id: productId,
    name: product.name ?? '',
    type: product.type,
    content: ownContent && mapContent(productId, ownContent),
    variants: [],
    ...(variantsData && mapProductVariants(variantsData, language)),
    productDetailPageUrl: detailsPages?.find(
      (page) => page.language.toLowerCase() === language.toLowerCase(),
    )?.path,
    tags: (tags ?? []).map((tag) => ({
      icon: ImageParser.parseRenditionImage(tag.icon),
      name: tag.name,
      title: getTitle(tag, language),
    })),
    isFavorite: false,
    badges: (badges ?? []).map((badge) => ({
      backgroundColor: badge.backgroundColor,
      name: badge.name,
      textColor: badge.textColor,
      title: getTitle(badge, language),
    })),
    allowanceLimits: mapAllowanceLimits(product),
    isFeatureProduct: product.isFeatureProduct ?? false,
    hasAvailableStock: product.hasAvailableStock ?? true,
  };
}
