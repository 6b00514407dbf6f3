/*
 * Draws the plans as a strip of radio cards and hands the id of a pressed one to the caller. The
 * choice is not kept here: it comes back through the props, as an index for the strip and as an id
 * for the cards, so both have to mean the same plan. Each card shows either a price or, for a plan
 * the customer builds, a text from the plan.
 */
import { View } from 'react-native';
import { CurrencyHelper, type ShopPlanCard } from 'tavro_library';
import { CurrencyValue } from '../../../../components/UI/CurrencyValue/CurrencyValue';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';
import { SnapStrip } from '../SnapStrip';
import { getTotal } from './planTotal';
import { CARD_WIDTH, ProductDetailsCard } from './ProductDetailsCard';
import { TapAndTry } from './TapAndTry';

interface SelectPlansListProps {
  plans: readonly ShopPlanCard[];
  selectedPlanId: string;
  selectPlan: (id: string) => void;
  /** -1 when there is none. */
  selectedPlanIndex: number;
}

/** The plans side by side, the chosen one in the middle. */
export function SelectPlansList({
  plans,
  selectedPlanId,
  selectPlan,
  selectedPlanIndex,
}: SelectPlansListProps) {
  const { t } = useTranslation();
  // The space at the side is half of what a card leaves free, so that the first and the last card
  // can stand in the middle too: with a 375 wide screen and a card of 175 it would be 100.
  return (
    <SnapStrip
      label={t('accessibility.plans')}
      role="radiogroup"
      data={plans}
      getKey={({ id }) => id}
      itemWidth={CARD_WIDTH}
      gap={scale(10)}
      side={(Metrics.screen.width - CARD_WIDTH) / 2}
      before={<TapAndTry />}
      selected={selectedPlanIndex}
      renderItem={(plan) => (
        <PlanCard
          plan={plan}
          isSelected={plan.id === selectedPlanId}
          onPress={() => selectPlan(plan.id)}
        />
      )}
    />
  );
}

interface PlanCardProps {
  plan: ShopPlanCard;
  isSelected: boolean;
  onPress: () => void;
}

function PlanCard({ plan, isSelected, onPress }: PlanCardProps) {
  const { t } = useTranslation();
  const { optionList, text } = useTheme().theme;
  const drawn = useStyles(styles);
  // The title steps in only when the subtitle is undefined; an empty or null one would be kept.
  const { title, subtitle = title, cardInfoDescription, cardInfoFooter, isByop, price } = plan;
  // The price with tax is taken if there is one, otherwise the plain value; the same formatted
  // amount is both drawn and spoken.
  const amount = CurrencyHelper.formatAmountValue(getTotal(price));
  const unit = CurrencyHelper.getTranslatedUnit(price.unitType, t);
  // This text is only for the spoken label; the drawn footer is made separately below, so a change
  // to one needs the same change in the other. Parts that are empty or undefined are filtered out
  // of the label, which leaves no stray commas.
  const footer = isByop ? cardInfoFooter : `${amount} ${unit}`;
  return (
    <ProductDetailsCard
      label={[subtitle, cardInfoDescription, footer].filter(Boolean).join(', ')}
      selected={isSelected}
      handlePress={onPress}
      titleContent={
        <Typography
          type={TypographyType.L2}
          weight="Bold"
          uppercase
          numberOfLines={1}
          letterSpacing={scale(1.5)}
          color={isSelected ? optionList.title : text.midGrey}
        >
          {subtitle}
        </Typography>
      }
      subtitle={cardInfoDescription}
      footerContent={
        <View style={drawn.footer}>
          {isByop ? (
            <Typography
              type={TypographyType.L4}
              weight="Bold"
              uppercase
              numberOfLines={1}
              letterSpacing={scale(0.5)}
              color={isSelected ? optionList.title : text.yellow}
            >
              {cardInfoFooter}
            </Typography>
          ) : (
            <CurrencyValue
              textTypes={{ currency: TypographyType.L2, value: TypographyType.H3Money }}
              currency={price.unitType}
              currencySymbolDirection="start"
              currencySize={10}
              value={amount}
              color="primary"
              lineDistance={[0]}
              selected={isSelected}
            />
          )}
        </View>
      }
    />
  );
}

/**
 * The minimum height holds for both kinds of footer, so a short text takes no less room than
 * scale(25).
 */
const styles = createStyles(() => ({
  footer: { alignItems: 'center', justifyContent: 'center', minHeight: scale(25) },
}));
