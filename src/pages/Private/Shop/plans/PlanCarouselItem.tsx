/*
 * Draws a small card for one allowance, with picture, mark and title above, and amount and label
 * on a band below. An allowance in the plan is labelled as included, and one outside it shows its
 * cost. The same strings are joined into the label of the touch area, so what is read out matches
 * what is seen. The card can be pressed only if an action is given.
 */
import { Image, View } from 'react-native';
import type { PlanCardAllowance, ProductContent } from 'tavro_library';
import { CrossIcon } from '../../../../assets';
import { CheckPlansIcon } from '../../../../assets/icons';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { usePlanValueText } from './usePlanValueText';

/** What the cards show of an allowance. */
export interface AllowanceCard extends Pick<
  PlanCardAllowance,
  'id' | 'title' | 'inPlan' | 'planValue' | 'content'
> {
  /**
   * Declared apart from the picked fields so that `undefined` may also be passed outright.
   */
  assets?: PlanCardAllowance['assets'] | undefined;
  /** Of what isn't in the plan. */
  cost?: { unitType?: string; value?: number | string };
}

interface PlanCarouselItemProps {
  allowance: AllowanceCard;
  /** Marks whether it is in the plan. */
  includeIcon: boolean;
  /**
   * Gets the content of the allowance, which may be undefined. Leaving the action out turns the
   * press off.
   */
  action?: ((content: ProductContent | undefined) => void) | undefined;
}

/** An allowance beside those that a plan is chosen by. */
export function PlanCarouselItem({ allowance, includeIcon, action }: PlanCarouselItemProps) {
  const { t } = useTranslation();
  const { shop, slider, text } = useTheme().theme;
  const drawn = useStyles(styles);
  const { title, inPlan, planValue, assets, content, cost } = allowance;
  const { spoken: amount } = usePlanValueText(planValue);
  // Unit and value are joined without a space: "SAR" and 20 give "SAR20". With no cost at all the
  // label is empty, and the line for it isn't drawn.
  const label = inPlan ? t('shop.plans.card.label') : `${cost?.unitType ?? ''}${cost?.value ?? ''}`;
  // A planned value of 0 or an empty text counts as no amount. An allowance titled Roaming with
  // the amount "5 GB" and the cost above is read as "Roaming, 5 GB, SAR20"; without an amount it
  // is "Roaming, SAR20", with no stray comma.
  const values = [planValue.value ? amount : '', label].filter(Boolean);

  // Being in the plan decides the border, the mark and the label's colour together. The cross is
  // tinted here, while the tick keeps its own colours.
  return (
    <Touchable
      label={[title, ...values].join(', ')}
      disabled={!action}
      onPress={() => action?.(content)}
      style={[drawn.card, inPlan ? drawn.included : drawn.extra]}
    >
      <View style={drawn.upper}>
        {assets && (
          <View style={drawn.picture}>
            <ImageParser renditions={assets.renditions ?? []} aspectRatio={1} />
          </View>
        )}
        {includeIcon && (
          <Image
            source={inPlan ? CheckPlansIcon : CrossIcon}
            resizeMode="contain"
            style={[drawn.mark, !inPlan && { tintColor: slider.marker }]}
          />
        )}
        <Typography
          type={TypographyType.L4}
          weight="Bold"
          uppercase
          numberOfLines={1}
          lineHeight={scale(14)}
          letterSpacing={scale(0.5)}
          style={drawn.title}
        >
          {title}
        </Typography>
      </View>
      <View style={drawn.lower}>
        {planValue.value ? (
          <Typography
            type={TypographyType.P2}
            weight="Regular"
            uppercase
            numberOfLines={1}
            lineHeight={scale(18)}
            letterSpacing={scale(0.5)}
            style={drawn.title}
          >
            {amount}
          </Typography>
        ) : null}
        {label ? (
          <Typography
            type={TypographyType.L4}
            weight="Bold"
            uppercase
            numberOfLines={1}
            letterSpacing={scale(0.5)}
            color={inPlan ? shop.tags.background.new : text.black}
          >
            {label}
          </Typography>
        ) : null}
      </View>
    </Touchable>
  );
}

/**
 * The card has a fixed height: `lower` takes `scale(35)` and `upper` stretches over what remains
 * inside the border. Both have square backgrounds, so `overflow: 'hidden'` is needed to cut them
 * to the rounded corners.
 */
const styles = createStyles(({ background, button, card, pill }) => ({
  card: {
    width: scale(120),
    height: scale(109),
    marginEnd: scale(10),
    borderRadius: scale(14),
    overflow: 'hidden',
  },
  included: { borderWidth: scale(1), borderColor: card.border },
  extra: { borderWidth: scale(2), borderColor: button.background.primary.active },
  upper: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: background,
  },
  picture: { width: scale(40), height: scale(40), marginTop: scale(9) },
  mark: {
    position: 'absolute',
    top: scale(9),
    end: scale(9),
    width: scale(12),
    height: scale(12),
  },
  title: { marginHorizontal: 5, marginBottom: scale(3) },
  lower: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(35),
    backgroundColor: pill.emptyBackground,
  },
}));
