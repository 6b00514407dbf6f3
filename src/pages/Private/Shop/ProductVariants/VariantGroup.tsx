/*
 * Shows the variants of one group as a labelled radio group and hands the id of the pressed one to
 * onSelect. It holds no choice itself: an option is selected when its id equals selectedId, so a
 * press shows only once the parent passes the new id down.
 */
import { StyleSheet, View } from 'react-native';
import {
  isVariantSoldOut,
  ProductVariantRepresentationType,
  type ProductVariant,
  type VariantGroupDescriptor,
} from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { PicturedOption } from './PicturedOption';
import { TabItemFlex } from './TabItemFlex';

interface VariantGroupProps {
  variantGroupDescriptor: VariantGroupDescriptor;
  variants: readonly ProductVariant[];
  /**
   * When undefined it matches no variant, and no option is marked.
   */
  selectedId: string | undefined;
  /** Without it the group only shows what is chosen. */
  onSelect: ((optionId: string) => void) | undefined;
}

/**
 * Looks at the first asset alone, since that is the one the option is given to draw.
 */
const hasPicture = ({ assets }: ProductVariant) => Boolean(assets[0]?.renditions?.length);

/** One thing to choose: a colour by its picture, all else by its name. */
export function VariantGroup({
  variantGroupDescriptor: { label, representationType },
  variants,
  selectedId,
  onSelect,
}: VariantGroupProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  // One missing picture turns the whole group to names: of four colours with three pictures, all
  // four become text cards.
  const isPictured =
    representationType === ProductVariantRepresentationType.ColorPicker &&
    variants.every(hasPicture);
  const Option = isPictured ? PicturedOption : TabItemFlex;
  // A sold-out variant gets a subtitle but can still be selected.
  return (
    <View>
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        align="left"
        letterSpacing={1}
        color={text.midGrey}
      >
        {label}
      </Typography>
      <View role="radiogroup" aria-label={label} style={styles.options}>
        {variants.map((variant) => (
          <Option
            key={variant.id}
            title={variant.label}
            subtitle={isVariantSoldOut(variant) ? t('shop.product.without.stock') : undefined}
            picture={variant.assets[0]}
            selected={variant.id === selectedId}
            disabled={!onSelect}
            onPress={() => onSelect?.(variant.id)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(10), marginTop: scale(10) },
});
