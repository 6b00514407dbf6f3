/*
 * Lists the variants of a product as radio buttons in a strip that scrolls sideways, and reports
 * the productId of the pressed one. The parent owns the choice and returns it as selectedId, from
 * which colours, tick and spoken state are derived on each render. A variant that is sold out
 * stays visible but can't be pressed.
 */
import { Image, ScrollView, View } from 'react-native';
import { isVariantSoldOut, type ProductVariant } from 'tavro_library';
import { CheckIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';

interface SimTypesProps {
  variants: readonly ProductVariant[];
  /**
   * Compared with a variant's productId, not with its id.
   */
  selectedId: string | undefined;
  onSelect: (productId: string | undefined) => void;
}

/** Whether the line comes on a card or as an eSIM. */
export function SimTypes({ variants, selectedId, onSelect }: SimTypesProps) {
  const { t } = useTranslation();
  const { text, variant: looks } = useTheme().theme;
  const drawn = useStyles(styles);
  const label = t('shop.simPlans.simType.label');
  return (
    <View>
      <Typography
        type={TypographyType.L3Button}
        weight="ExtraBold"
        uppercase
        align="left"
        color={text.midGrey}
        style={drawn.label}
      >
        {label}
      </Typography>
      <ScrollView
        horizontal
        role="radiogroup"
        aria-label={label}
        showsHorizontalScrollIndicator={false}
        style={drawn.strip}
        contentContainerStyle={drawn.options}
      >
        {variants.map((variant) => {
          // Two ids are at work: id is the React key within this list, while productId is what is
          // chosen and reported.
          const { id, productId, label: name } = variant;
          const isSelected = productId === selectedId;
          // Being sold out shows in three ways that belong together: the button is disabled, it is
          // faded, and its label says so for those who can't see the fading. It doesn't touch
          // isSelected, so a chosen variant that sells out keeps its tick.
          const isSoldOut = isVariantSoldOut(variant);
          const state = isSelected ? 'selected' : 'unselected';
          return (
            <Touchable
              key={id}
              role="radio"
              aria-checked={isSelected}
              label={isSoldOut ? `${name}, ${t('shop.product.without.stock')}` : name}
              disabled={isSoldOut}
              onPress={() => onSelect(productId)}
              drawnSize={{ width: OPTION_WIDTH, height: scale(40) }}
              style={[
                drawn.option,
                { backgroundColor: looks.background[state] },
                isSoldOut && drawn.soldOut,
              ]}
            >
              <Typography
                type={TypographyType.L3Button}
                weight="Bold"
                uppercase
                color={looks.title[state]}
                style={drawn.name}
              >
                {name}
              </Typography>
              {isSelected && (
                <Image
                  source={CheckIcon}
                  resizeMode="contain"
                  style={[drawn.check, { tintColor: looks.title.selected }]}
                />
              )}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Two fit side by side. */
const OPTION_WIDTH = (Metrics.screen.width - 60) / 2 - 10;

/**
 * On a 375 wide screen an option is (375 - 60) / 2 - 10 = 147.5 wide. The strip must not grow, as
 * a ScrollView would otherwise fill the free height of its parent. The tick is positioned
 * absolutely and takes no room, so the name doesn't move when an option is chosen.
 */
const styles = createStyles(() => ({
  label: { marginBottom: scale(10), marginHorizontal: 30 },
  strip: { flexGrow: 0 },
  options: { gap: scale(16), paddingHorizontal: 30 },
  option: {
    alignItems: 'center',
    justifyContent: 'center',
    width: OPTION_WIDTH,
    minHeight: scale(40),
    borderRadius: scale(8),
  },
  soldOut: { opacity: 0.4 },
  name: { maxWidth: '80%' },
  check: { position: 'absolute', end: scale(8), width: scale(12), height: scale(12) },
}));
