import { View } from 'react-native';
import {
  buildPathToVariant,
  findVariantAfterChoice,
  getNextVariantsToShow,
  type ProductVariant,
  type VariantGroupDescriptor,
} from 'tavro_library';
import { scale } from '../../../../theme';
import { VariantGroup } from './VariantGroup';

interface ProductVariantsProps {
  variantGroupDescriptor: VariantGroupDescriptor;
  variants: readonly ProductVariant[];
  /** The variant that is chosen, by the id that it is bought under. */
  selectedProductId?: string | undefined;
  /** Gets the id that the chosen variant is bought under; without it the choice is only shown. */
  onVariantChange?: ((productId: string) => void) | undefined;
}

/** What a product can be had in, such as its colour and below it the sizes of that colour. */
export function ProductVariants({
  variantGroupDescriptor,
  variants,
  selectedProductId = '',
  onVariantChange,
}: ProductVariantsProps) {
  const path = buildPathToVariant(variants, selectedProductId);
  const groups = [{ variantGroupDescriptor, variants }];
  for (let level = 0; level < path.length; level += 1) {
    const next = getNextVariantsToShow(groups[level]?.variants ?? [], level, path);
    if (!next?.variantGroupDescriptor) break;
    groups.push({ ...next, variantGroupDescriptor: next.variantGroupDescriptor });
  }
  const choose = (level: number, optionId: string) => {
    const chosen = findVariantAfterChoice(variants, path, level, optionId);
    if (chosen?.productId) onVariantChange?.(chosen.productId);
  };
  return (
    <View style={{ gap: scale(20) }}>
      {groups.map((group, level) => (
        <VariantGroup
          key={group.variantGroupDescriptor.id}
          {...group}
          selectedId={path[level]}
          onSelect={onVariantChange && ((optionId) => choose(level, optionId))}
        />
      ))}
    </View>
  );
}
