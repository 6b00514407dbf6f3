import type { ContentPicture } from './contentPictures';

interface VariantNode<Variant> {
  id: string;
  assets?: ContentPicture[];
  /** What the choice of this variant leads to, with its description. */
  variants?: Variant[];
  variantGroupDescriptor?: unknown;
}

/** The pictures of an option, which are those of its first variant; else one without renditions. */
export function getInitialVariantAssetsByOption<Variant extends VariantNode<Variant>>(
  options: readonly Variant[],
  optionId: string,
): ContentPicture[] {
  const option = options
    .filter(({ id, assets, variants }) => id === optionId && assets && variants)
    .at(-1);
  return option ? (option.variants?.[0]?.assets ?? []) : [{ renditions: [] }];
}

/** The group to choose from next; nothing when no choice was made here or none follows. */
export function getNextVariantsToShow<Variant extends VariantNode<Variant>>(
  groups: readonly Variant[],
  position: number,
  chosenIds: readonly string[],
) {
  const chosen = groups.find(({ id }) => id === chosenIds[position]);
  return chosen?.variants?.length
    ? {
        variants: chosen.variants,
        variantGroupDescriptor: chosen.variantGroupDescriptor as Variant['variantGroupDescriptor'],
        index: position + 1,
      }
    : undefined;
}
