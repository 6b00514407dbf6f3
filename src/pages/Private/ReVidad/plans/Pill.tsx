import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { isUnlimitedValue, TypePillEnum, type AllowanceGauge, type Translate } from 'tavro_library';
import { InfiniteIcon } from '../../../../assets';
import { Capsule, capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { readAs } from '../../../../components/UI/readAs';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { getFill, PillFill } from './PillFill';

interface PillProps {
  data: Pick<AllowanceGauge, 'maxValue' | 'amount'> & { unit?: string };
  icon: ImageSourcePropType;
  variant: TypePillEnum;
  /** What the allowance is for. */
  bottomLabel?: 'data' | 'voice';
  /** Stands in for an allowance that isn't there. */
  isEmpty?: boolean;
}

/** How much of an allowance is left, or was used. */
export function Pill({ data, icon, variant, bottomLabel, isEmpty = false }: PillProps) {
  const { t } = useTranslation();
  const { pill } = useTheme().theme;
  const { limitText, rule } = useStyles(styles);
  const { maxValue, amount, unit } = data;
  const isUnlimited = isUnlimitedValue(maxValue);
  // Stays undefined without a `bottomLabel`, which also leaves out the text under the capsule.
  const kind = bottomLabel && t(`reVidadPage.pills.${bottomLabel}`);

  const getTopValue = () => {
    if (isEmpty) return '-';
    return isUnlimited ? t('reVidadPage.pills.unlimited') : maxValue;
  };
  // The variant is part of the text key, so each value of `TypePillEnum` needs its own text here,
  // as it does for the word above the amount.
  const describe = () =>
    isUnlimited
      ? t('accessibility.allowance.unlimited', { kind })
      : t(`accessibility.allowance.${variant}`, { kind, amount, maxValue, unit });

  // `PillFill` comes before the content because later siblings are painted on top; swapped, the
  // colour would cover amount and icon. Its props follow the variant: with 5 of 10 left, the fill
  // starts a full pill height too low and rises by half of it.
  return (
    <View
      accessible={!isEmpty}
      aria-hidden={isEmpty}
      {...readAs(isEmpty ? undefined : describe())}
      style={layout.column}
    >
      <Typography type={TypographyType.L2} uppercase color={pill.unit}>
        {unit}
      </Typography>
      <Typography type={TypographyType.H6} weight="Medium" numberOfLines={1} style={limitText}>
        {getTopValue()}
      </Typography>
      <View style={rule} />
      <Capsule color={isEmpty ? pill.emptyPillDarkerBackground : pill.emptyBackground}>
        <PillFill color={pill.background[variant]} {...getFill(data, variant, isEmpty)} />
        <View style={layout.content}>
          <View style={layout.amount}>
            {!isEmpty && renderPillContent(variant, isUnlimited, amount, t)}
          </View>
          <Image
            source={icon}
            resizeMode="contain"
            style={[layout.icon, { tintColor: isEmpty ? pill.emptyPillTextColor : pill.icon }]}
          />
        </View>
      </Capsule>
      {kind && (
        <Typography
          type={TypographyType.L3}
          bold
          uppercase
          color={isEmpty ? pill.emptyPillTextColor : pill.pillLabel[variant]}
          style={layout.kind}
        >
          {kind}
        </Typography>
      )}
    </View>
  );
}

/** What stands in the middle of a pill. */
function renderPillContent(
  variant: TypePillEnum,
  isUnlimited: boolean,
  amount: number | string,
  translate: Translate,
): ReactNode {
  // An unlimited allowance has no remaining amount to state, so the available pill shows the
  // infinity sign alone. The used one keeps its amount: 7 used without a limit shows the word, 7
  // and then the sign.
  if (!isUnlimited) return <Amount variant={variant} amount={amount} translate={translate} />;
  return (
    <>
      {variant !== TypePillEnum.available && (
        <Amount variant={variant} amount={amount} translate={translate} />
      )}
      <InfinitySign variant={variant} />
    </>
  );
}

interface AmountProps {
  variant: TypePillEnum;
  amount: number | string;
  translate: Translate;
}

/**
 * Takes its colour from the variant, the same colour as the label under the capsule when the pill
 * isn't empty.
 */
function Amount({ variant, amount, translate }: AmountProps) {
  const color = useTheme().theme.pill.pillLabel[variant];
  return (
    <>
      <Typography type={TypographyType.L2} bold uppercase numberOfLines={1} color={color}>
        {translate(`reVidadPage.pills.${variant}`)}
      </Typography>
      <Typography type={TypographyType.H3} bold uppercase numberOfLines={1} color={color}>
        {amount}
      </Typography>
    </>
  );
}

/**
 * Calls the theme hook itself, so it has to be rendered as a component and not called as a plain
 * function inside a condition.
 */
const InfinitySign = ({ variant }: { variant: TypePillEnum }) => (
  <Image
    source={InfiniteIcon}
    resizeMode="contain"
    style={[layout.infinity, { tintColor: useTheme().theme.pill.infiniteIcon[variant] }]}
  />
);

/**
 * Styles that don't depend on the theme. The amount box is drawn even when the pill is empty:
 * `space-between` needs two children to hold the icon at the bottom, and a lone icon would move to
 * the top.
 */
const layout = StyleSheet.create({
  column: { alignItems: 'center', width: capsuleShape.width },
  content: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  amount: { alignItems: 'center', gap: scale(4), marginTop: scale(15), width: '100%' },
  icon: { width: scale(32), height: scale(32), margin: scale(15) },
  infinity: { width: scale(34), height: scale(15) },
  kind: { maxWidth: '90%', marginTop: scale(5) },
});

/**
 * Styles that take their colours from the theme, and so are read through `useStyles` inside the
 * component.
 */
const styles = createStyles(({ pill }) => ({
  limitText: { color: pill.limit, textTransform: 'capitalize' },
  rule: {
    width: scale(76),
    height: 1,
    marginTop: scale(5),
    marginBottom: scale(10),
    backgroundColor: pill.divider,
  },
}));
