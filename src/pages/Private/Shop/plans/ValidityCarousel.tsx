/*
 * Shows the periods of a plan in a strip where the one in the middle is the chosen one. A swipe,
 * which the strip reports as a position, and a press, which gives an id, meet in one function that
 * passes only real changes on to the parent. The parent's answer comes back as selectedValidityId
 * and sets the strip's position and the look of each period.
 */
import { View } from 'react-native';
import type { PlanValidity } from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';
import { SnapStrip } from '../SnapStrip';

interface ValidityCarouselProps {
  planValidity: PlanValidity;
  /** Another plan gets a strip of its own. */
  planId: string;
  /** Without it there is nothing to choose yet. */
  onValidityChange: ((id: string) => void) | undefined;
  selectedValidityId: string;
}

const ITEM_WIDTH = 60;
/**
 * Lets the first and the last period reach the middle: (375 - 60) / 2 = 157.5 on a 375 wide
 * screen.
 */
const SIDE = (Metrics.screen.width - ITEM_WIDTH) / 2;

/** How a period looks, by its distance from the chosen one. */
const LOOKS = [
  { type: TypographyType.H3Money, opacity: 1 },
  { type: TypographyType.H6, opacity: 1 },
  { type: TypographyType.P2, opacity: 0.5 },
] as const;
/**
 * Also used for distances past the end of the list, where the lookup gives undefined.
 */
const FAR = LOOKS[2];

/** For how long a plan is bought: the period in the middle is chosen, by a swipe or a press. */
export function ValidityCarousel({
  planValidity: { title, unitType, values },
  planId,
  onValidityChange,
  selectedValidityId,
}: ValidityCarouselProps) {
  const { items } = useTheme().theme.shop.plans.validity;
  const drawn = useStyles(styles);
  // An id that is not among the values gives -1, which becomes 0, so the first period is drawn as
  // chosen. The parent isn't told of this; pressing that period still reports it, as its id
  // differs from the selected one.
  const selected = Math.max(
    0,
    values.findIndex(({ id }) => id === selectedValidityId),
  );
  const heading = `${title} ${unitType}`;
  // Ignores a position without a value as well as the period already chosen, so a strip that comes
  // to rest where it was causes no new call.
  const choose = (id?: string) => {
    if (id && id !== selectedValidityId) onValidityChange?.(id);
  };

  return (
    <View style={drawn.frame}>
      {values.length > 0 && (
        <>
          <Typography
            type={TypographyType.L3Button}
            weight="Bold"
            uppercase
            numberOfLines={1}
            letterSpacing={scale(1)}
            style={drawn.title}
          >
            {heading}
          </Typography>
          <SnapStrip
            key={planId}
            label={heading}
            role="radiogroup"
            data={values}
            getKey={({ id }) => id}
            itemWidth={ITEM_WIDTH}
            side={SIDE}
            selected={selected}
            onChoose={onValidityChange && ((position) => choose(values[position]?.id))}
            renderItem={({ id, value }, position) => {
              // With position 2 chosen, position 1 is one step away and gets the second look,
              // position 0 the third, and position 5, three steps away, falls back to FAR.
              const { type, opacity } = LOOKS[Math.abs(position - selected)] ?? FAR;
              const isSelected = position === selected;
              return (
                <Touchable
                  label={`${value} ${unitType}`}
                  role="radio"
                  aria-checked={isSelected}
                  disabled={!onValidityChange}
                  // The others would scroll into view, and leave the strip beside its choice.
                  tabIndex={isSelected ? 0 : -1}
                  onPress={() => choose(id)}
                  style={[drawn.item, { opacity }]}
                >
                  <Typography
                    type={type}
                    weight="ExtraBold"
                    numberOfLines={1}
                    lineHeight={scale(25)}
                    color={isSelected ? items.active : items.inactive}
                  >
                    {value}
                  </Typography>
                </Touchable>
              );
            }}
          />
        </>
      )}
    </View>
  );
}

/**
 * The item's height is not scaled, so the area to press stays at least 44 high on small screens.
 */
const styles = createStyles(({ shop }) => ({
  frame: { marginTop: scale(10), marginBottom: scale(10) },
  title: { marginBottom: scale(2), color: shop.plans.validity.title },
  item: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
}));
