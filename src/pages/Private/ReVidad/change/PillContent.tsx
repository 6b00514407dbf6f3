/*
 * Draws one allowance of a plan as a capsule filled to a level, with plus and minus buttons
 * inside. It holds no state: the chosen option and the open question about a reduction come in as
 * props, and presses go back to the owner with the allowance's type. The chosen and the current
 * amount are measured on one scale ending at maxValue, which keeps the fills, the card and the
 * marker in line. When disabled, the same drawing serves as a summary, with the new value on top
 * and a marker at the current level.
 */
import { View } from 'react-native';
import {
  calculatePercentage,
  CurrencyHelper,
  getAmountSize,
  ModeUpdatePillEnum,
  OperationPropsEnum,
  TypeUpdatePillEnum,
  type PillOption,
  type SelectedPill,
  type UsagePill,
} from 'tavro_library';
import {
  ColorTypesEnum,
  OperatorButton,
} from '../../../../components/OperatorButton/OperatorButton';
import { Capsule, capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { readAs } from '../../../../components/UI/readAs';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { ContentDirections, PillActionPopUp } from './PillActionPopUp';
import { PillContentInfo } from './PillContentInfo';
import { PillNewValueCard } from './PillNewValueCard';

export interface PillContentProps {
  type: TypeUpdatePillEnum;
  /** What is chosen. */
  newContent: SelectedPill;
  /** What the plan has now; absent when that is no longer sold. */
  initialContent: PillOption | undefined;
  /** Absent when the line has no part in it. */
  pillOldData: UsagePill | undefined;
  /** Only shows. */
  disabled: boolean;
  /** Less of it has to wait for the next cycle. */
  shouldShowDowngradePopUp: boolean;
  /**
   * True comes from the button in the bubble, false from closing the bubble without it.
   */
  onPopUpAction: (isConfirmed: boolean, type: TypeUpdatePillEnum) => void;
  /**
   * Reports only which way to step. The amount shown changes once the owner passes a new
   * newContent.
   */
  onPressAction: (mode: ModeUpdatePillEnum, type: TypeUpdatePillEnum) => void;
}

/** How high an amount fills a pill that ends at the largest. */
const getLevel = (amount: number | string = 0, largest: number | string) =>
  amount === largest ? 100 : calculatePercentage(getAmountSize(amount), getAmountSize(largest));

/** One allowance of a plan, with a button for more of it and one for less. */
export function PillContent({
  type,
  newContent: { selected, maxValue },
  initialContent,
  pillOldData,
  disabled,
  shouldShowDowngradePopUp,
  onPopUpAction,
  onPressAction,
}: PillContentProps) {
  const { t } = useTranslation();
  const { pill, text } = useTheme().theme;
  const drawn = useStyles(styles);
  const isData = type === TypeUpdatePillEnum.data;
  const kind = t(`reVidadPage.pills.${isData ? 'data' : 'voice'}`);
  const { value, unit } = selected.allowance;
  // An amount equal to maxValue counts as 100 at once, whether it is a number or a text; any other
  // is turned into a size first and compared with the size of the largest.
  const chosenLevel = getLevel(value, maxValue);
  // Without a current option getLevel falls back to an amount of 0, so the comparison below still
  // has two levels to work with.
  const currentLevel = getLevel(initialContent?.allowance.value, maxValue);
  // The first fill reaches from the bottom to the lower level, and the second goes on from there
  // for the difference. Chosen 75 and current 50 give 50 in the main colour and 25 in the history
  // colour; chosen 25 and current 50 give 25 and 25. The top edge is thus the higher of the two,
  // for more as well as for less.
  const lower = Math.min(chosenLevel, currentLevel);
  // The data pill stands first in the row, so its card and marker go before it; those of the voice
  // pill go after it. Both end up on the outer side, clear of the other pill.
  const outside = isData ? drawn.beforePill : drawn.afterPill;
  // Ids are compared, not amounts. When the current option is no longer sold, the usage's
  // byopCatalogId takes its place; if that is unknown too, a choice with an id counts as changed
  // and its card is shown.
  const isChanged =
    selected.allowance.id !== (initialContent?.allowance.id ?? pillOldData?.byopCatalogId);
  // The bubble opens on the side away from the card, because the outer side has only PILL_MARGIN
  // of room while the rest of the screen's width lies on the inner one.
  const direction = isData ? ContentDirections.RIGHT : ContentDirections.LEFT;

  return (
    <View style={drawn.column}>
      <Typography
        type={TypographyType.L2}
        uppercase
        numberOfLines={1}
        color={disabled ? text.yellow : text.altGrey}
        style={drawn.heading}
      >
        {t(
          disabled
            ? 'reVidadPage.upgradeDowngrade.newValue'
            : 'reVidadPage.upgradeDowngrade.oldValue',
        )}{' '}
        {initialContent?.allowance.unit}
      </Typography>
      <Typography type={TypographyType.H6} color={disabled ? text.yellow : text.altGrey}>
        {disabled ? value : (initialContent?.allowance.value ?? pillOldData?.maxValue)}
      </Typography>
      <View style={drawn.rule} />
      <PillActionPopUp
        isPopUpOpen={shouldShowDowngradePopUp}
        onClose={() => onPopUpAction(false, type)}
        infoDirection={direction}
        label={t('reVidadPage.upgradeDowngrade.downgradePopUpTitle')}
        contentToShowInside={
          <PillContentInfo direction={direction} onPressConfirm={() => onPopUpAction(true, type)} />
        }
      >
        {!disabled && isChanged && !shouldShowDowngradePopUp && (
          <View style={[outside, { bottom: `${chosenLevel}%` }]}>
            <PillNewValueCard
              alignRight={!isData}
              allowanceUnit={unit}
              newValue={value}
              priceUnit={CurrencyHelper.getTranslatedUnit(selected.price.currency, t)}
              priceValue={
                selected.price.currentTaxIncludedValue ?? selected.price.currentValue ?? 0
              }
            />
          </View>
        )}
        <Capsule color={pill.emptyBackground}>
          <View
            style={[
              drawn.fill,
              { height: `${lower}%`, backgroundColor: pill.background.available },
            ]}
          />
          <View
            style={[
              drawn.fill,
              {
                bottom: `${lower}%`,
                height: `${Math.abs(chosenLevel - currentLevel)}%`,
                backgroundColor: pill.historyBackground.available,
              },
            ]}
          />
          <View style={drawn.controls}>
            <OperatorButton
              label={t('accessibility.planChange.more', { kind })}
              operation={OperationPropsEnum.PLUS}
              color={ColorTypesEnum.WHITE}
              disabledButton={disabled || shouldShowDowngradePopUp}
              onPress={() => onPressAction(ModeUpdatePillEnum.increment, type)}
            />
            <View
              accessible
              {...readAs(t('accessibility.planChange.chosen', { kind, amount: value, unit }))}
              aria-live="polite"
            >
              <Typography
                type={TypographyType.L2}
                bold
                uppercase
                numberOfLines={1}
                color={pill.pillLabel.available}
              >
                {t('reVidadPage.pills.available')}
              </Typography>
              <Typography
                type={TypographyType.H3}
                bold
                numberOfLines={1}
                color={pill.pillLabel.available}
              >
                {value}
              </Typography>
            </View>
            <OperatorButton
              label={t('accessibility.planChange.less', { kind })}
              operation={OperationPropsEnum.MINUS}
              color={ColorTypesEnum.WHITE}
              disabledButton={disabled}
              onPress={() => onPressAction(ModeUpdatePillEnum.decrement, type)}
            />
          </View>
        </Capsule>
        {disabled && (
          <View style={[outside, { top: `${100 - currentLevel}%` }]}>
            <View style={drawn.markerLine} />
            <Typography type={TypographyType.L2} align={isData ? 'left' : 'right'}>
              {t('reVidadPage.upgradeDowngrade.current')}
              <Typography type={TypographyType.L2} style={drawn.asterisk}>
                *
              </Typography>
            </Typography>
          </View>
        )}
      </PillActionPopUp>
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        color={pill.pillLabel.available}
        style={drawn.kind}
      >
        {kind}
      </Typography>
    </View>
  );
}

/** Room between a pill and the side of the screen. */
export const PILL_MARGIN = scale(90);

/**
 * Taken out of the layout, so that the card and the marker can follow a level without moving the
 * capsule. The width is scale(90) less scale(16); with the gap of scale(6) to the pill, about
 * scale(10) stays free at the side of the screen.
 */
const beside = { position: 'absolute', width: PILL_MARGIN - scale(16), zIndex: 1 } as const;

/**
 * The column is exactly as wide as the capsule, so an offset of that width plus a gap puts a box
 * just outside it: end for the one before, start for the one after. The fills hang on the bottom
 * edge and get their heights as percentages of the capsule. The controls come after them in the
 * tree and are therefore drawn on top.
 */
const styles = createStyles(({ pill, upgradeDowngrade: { PillNewValueCard: card } }) => ({
  column: { alignItems: 'center', width: capsuleShape.width },
  heading: { width: scale(120) },
  rule: {
    width: scale(76),
    height: 1,
    marginTop: scale(5),
    marginBottom: scale(10),
    backgroundColor: pill.divider,
  },
  beforePill: { ...beside, end: capsuleShape.width + scale(6) },
  afterPill: { ...beside, start: capsuleShape.width + scale(6) },
  fill: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  controls: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(18),
  },
  markerLine: { height: 1, marginBottom: scale(2), backgroundColor: card.dividerColor },
  asterisk: { color: card.dividerColor },
  kind: { marginTop: scale(8) },
}));
