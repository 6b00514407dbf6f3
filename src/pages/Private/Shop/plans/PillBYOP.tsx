/*
 * Draws one adjustable allowance of a plan: its amount, its price, a fill that shows how much of
 * the maximum is chosen, and buttons for more and less. It holds no amount itself; a press passes
 * the direction to `onStep`, and the pill changes when the parent sends a new selection. Amounts
 * may be numbers or text such as "Unlimited", so `getAmountSize` turns them into sizes before they
 * are compared. The price is drawn in one of two ways, depending on a feature toggle.
 */
import { View } from 'react-native';
import {
  CurrencyEnum,
  CurrencyHelper,
  getAmountSize,
  ModeUpdatePillEnum,
  PillVariantsEnum,
  TypeUpdatePillEnum,
  useFeatureTogglesContext,
  type ContentPicture,
  type SelectedPill,
} from 'tavro_library';
import { OperatorButton } from '../../../../components/OperatorButton/OperatorButton';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../../components/UI-V2/Price/Price';
import { TypographyWeight } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { PlansPillFrame } from './PlansPill';
import { usePlanValueText } from './usePlanValueText';

interface PillBYOPProps {
  type: TypeUpdatePillEnum;
  pill: SelectedPill;
  /** Of the plan; the first marks a pill that gives nothing and costs nothing. */
  assets?: readonly ContentPicture[] | undefined;
  onStep: (mode: ModeUpdatePillEnum) => void;
}

/**
 * Text keys for each kind of allowance: its name, and the labels of the two buttons, which show
 * only a sign.
 */
const TEXTS = {
  [TypeUpdatePillEnum.data]: {
    name: 'shop.simPlans.data',
    more: 'accessibility.moreData',
    less: 'accessibility.lessData',
  },
  [TypeUpdatePillEnum.voice]: {
    name: 'shop.simPlans.voice',
    more: 'accessibility.moreMinutes',
    less: 'accessibility.lessMinutes',
  },
};

/** From 0 to 1, beside the largest that can be chosen. */
const getShare = (value: number | string, maxValue: number | string) =>
  Math.min(getAmountSize(value) / (getAmountSize(maxValue) || 1), 1);

/** One allowance of a plan that the customer puts together, to be stepped up and down. */
export function PillBYOP({
  type,
  pill: { minValue, maxValue, selected },
  assets = [],
  onStep,
}: PillBYOPProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const { value, unit } = selected.allowance;
  // The untaxed value falls back to 0, so `amount` is a number even when the price gives neither
  // value.
  const { currentTaxIncludedValue, currentValue = 0, currency } = selected.price;
  const planValue = { value, unitType: unit };
  const { spoken } = usePlanValueText(planValue);
  // With tax, so that the two pills make the total.
  const amount = currentTaxIncludedValue ?? currentValue;
  const { name, more, less } = TEXTS[type];
  // Compared with the sizes of both limits below. The raw value wouldn't do, as it can be text.
  const size = getAmountSize(value);
  // Undefined when the list is empty, and then no picture is drawn.
  const [icon] = assets;

  // Each button is left out, not disabled, once its limit is reached. At the minimum the lower
  // place can hold the picture instead, but only if size and price are both 0. The fill follows
  // the share: 30 out of 60 gives 50%. A maximum of 0 is divided as 1, so 0 out of 0 gives 0% and
  // not NaN.
  return (
    <View role="group" aria-label={`${t(name)}: ${spoken}`}>
      <PlansPillFrame
        planValue={planValue}
        price={<PillPrice amount={amount} currency={currency} />}
        fill={<View style={[drawn.fill, { height: `${getShare(value, maxValue) * 100}%` }]} />}
        top={
          size < getAmountSize(maxValue) && (
            <OperatorButton
              operation="PLUS"
              color="white"
              label={t(more)}
              onPress={() => onStep(ModeUpdatePillEnum.increment)}
            />
          )
        }
        bottom={
          size > getAmountSize(minValue) ? (
            <OperatorButton
              operation="MINUS"
              color="white"
              label={t(less)}
              onPress={() => onStep(ModeUpdatePillEnum.decrement)}
            />
          ) : (
            icon &&
            size === 0 &&
            amount === 0 && (
              <View style={drawn.icon}>
                <ImageParser renditions={icon.renditions} aspectRatio={1} />
              </View>
            )
          )
        }
      />
    </View>
  );
}

/**
 * The hooks all run before the toggle splits the two ways of drawing, so their order stays the
 * same if the toggle changes.
 */
function PillPrice({ amount, currency }: { amount: number; currency: string | undefined }) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { pillLabel } = useTheme().theme.pill;
  const color = pillLabel[PillVariantsEnum.Available];
  if (isTvr9668Enabled)
    return (
      <Price
        price={amount}
        currency={currency}
        typographyType={PriceTypographyTypeEnum.BodyS}
        weight={TypographyWeight.Bold}
        // The pill stays as wide as it is.
        maxFontSizeMultiplier={1.1}
        style={{ color }}
      />
    );
  // Only this way of drawing fills in a missing currency itself; `Price` gets it as it is.
  const unit = CurrencyHelper.getTranslatedUnit(currency ?? CurrencyEnum.SAR, t);
  return (
    <Typography
      type={TypographyType.L3Button}
      weight="Bold"
      uppercase
      numberOfLines={1}
      color={color}
    >
      {`${unit} ${CurrencyHelper.formatAmountValue(amount)}`}
    </Typography>
  );
}

/**
 * Tied to the bottom and both sides, so the percentage height makes the fill rise from below.
 */
const styles = createStyles(({ pill }) => ({
  fill: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    backgroundColor: pill.background[PillVariantsEnum.Available],
  },
  icon: { width: scale(20), height: scale(20) },
}));
