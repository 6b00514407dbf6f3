/*
 * Lays options out as tiles in rows of a fixed number of columns, in the role of a radio group.
 * The list holds no choice of its own: `selected` comes in with each item, and a press only passes
 * the item's `id` to `onClick`, so the owner has to send new items before a tile changes. The
 * column count travels to each tile as a percentage, from which the tile works out its width with
 * the gaps and the outer padding taken off.
 */
import { memo } from 'react';
import { Image, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { FeedbackCheck } from '../../../assets';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { Avatar, AvatarSizesEnum } from '../Avatar/Avatar';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

interface OptionListItem {
  /**
   * Serves as React key and as the argument of `onClick`, so it has to be unique within the list.
   */
  id: string;
  label: string;
  /**
   * Nothing here stops two items from being selected at once; keeping it to one is up to the
   * owner.
   */
  selected?: boolean;
  disabled?: boolean;
  /** Drawn above the label. */
  icon?: ImageSourcePropType;
  /** The address of a picture, where there is no icon. */
  sourceUri?: string;
}

interface OptionListProps {
  items: readonly OptionListItem[];
  numberOfColumns: number;
  /** Lets options grow into the room that a row leaves. */
  stretchItem?: boolean;
  /** Without it the options only show what is chosen. */
  onClick?: (id: string) => void;
  /** What lies between the list and the screen's edge. */
  horizontalPadding?: number;
}

/**
 * Used both as the list's `gap` and in getFinalWidth. The two must stay equal, or the tiles of a
 * full row no longer add up to its width and the last one wraps.
 */
const GAP = scale(12);

/** The width of a column, in per cent of the screen's. */
function getFinalWidth(widthPercentage: number, horizontalPadding = 0): `${number}%` {
  // Turns the percentage back into a count: 50 gives 2 columns. On a screen 400 wide with a GAP of
  // 12 and a padding of 20, the one gap takes 3% and the two paddings 10%, so each column gets
  // (100 - 13) / 2 = 43.5%.
  const columns = 100 / widthPercentage;
  const toPercentage = (length: number) => (length / Metrics.screen.width) * 100;
  const taken = toPercentage(GAP * (columns - 1)) + toPercentage(2 * horizontalPadding);
  return `${(100 - taken) / columns}%`;
}

/** Options side by side, as tiles. */
export function OptionList({ items, numberOfColumns, ...option }: OptionListProps) {
  const { list } = useStyles(styles);
  return (
    <View role="radiogroup" style={list}>
      {items.map((item) => (
        <Option key={item.id} item={item} widthPercentage={100 / numberOfColumns} {...option} />
      ))}
    </View>
  );
}

interface OptionProps extends Omit<OptionListProps, 'items' | 'numberOfColumns'> {
  item: OptionListItem;
  widthPercentage: number;
}

/**
 * The memo compares props shallowly, so a tile is spared a redraw only while its `item` object and
 * `onClick` keep their identity.
 */
export const Option = memo(function Option({
  item: { id, label, selected = false, disabled = false, icon, sourceUri },
  widthPercentage,
  stretchItem = false,
  onClick,
  horizontalPadding,
}: OptionProps) {
  const { tile, stretched, chosen, flat, ground, text, faint, check, besideCheck } =
    useStyles(styles);
  // Set as both minimum and maximum it pins the tile to its column. With `stretchItem` only the
  // minimum holds, so of five options in three columns the last two share their whole row.
  const width = getFinalWidth(widthPercentage, horizontalPadding);
  // The side margins keep a grown label clear of the check in the corner. They don't depend on
  // `selected`, so the label doesn't wrap anew when it is chosen.
  const hasLargerLetters = useWindowDimensions().fontScale > 1;
  const picture = icon ?? sourceUri;
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      label={label}
      disabled={disabled || !onClick}
      onPress={() => onClick?.(id)}
      style={[
        tile,
        { minWidth: width },
        stretchItem ? stretched : { maxWidth: width },
        selected && chosen,
        // What can't be pressed shouldn't look as if it could.
        !onClick && flat,
      ]}
    >
      {selected && <View style={ground} />}
      {picture !== undefined && (
        <Avatar size={AvatarSizesEnum.FOUR} fallback="image" value={picture} disabled={disabled} />
      )}
      <TypographyV2
        type={TypographyTypeV2.ButtonL}
        numberOfLines={2}
        style={[
          text,
          hasLargerLetters && besideCheck,
          (disabled || (!onClick && !selected)) && faint,
        ]}
      >
        {label}
      </TypographyV2>
      {selected && <Image source={FeedbackCheck} resizeMode="contain" style={check} />}
    </Touchable>
  );
});

/**
 * The transparent border of `flat` keeps its width, so a tile has the same size with or without
 * `onClick`; the tile lists it after `chosen`, so it also hides the active border. The tint of
 * `ground` is a layer of its own because opacity on the tile would fade the label too.
 */
const styles = createStyles(({ V2 }) => ({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, width: '100%' },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(48),
    maxHeight: scale(88),
    padding: scale(8),
    borderWidth: scale(1),
    borderRadius: scale(12),
    borderColor: V2.option.borderColor,
    overflow: 'hidden',
  },
  stretched: { flexGrow: 1 },
  chosen: { borderColor: V2.option.activeBorderColor },
  flat: { borderColor: 'transparent' },
  ground: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    opacity: 0.1,
    backgroundColor: V2.option.activeBackgroundColor,
  },
  text: { lineHeight: scale(26), textAlign: 'center' },
  besideCheck: { marginHorizontal: scale(16) },
  faint: { color: V2.text.secondary },
  check: {
    position: 'absolute',
    top: scale(3),
    end: scale(3),
    width: scale(24),
    height: scale(24),
  },
}));
