/*
 * Lists numbers as rows that can be pressed, each with an optional picture, the number and its
 * price. The list remembers the id of one open row; pressing a row opens it in place of the other,
 * and pressing it again folds it. Only the open row has a button under it, and this button, not
 * the row, hands the entry to `onSelect`. The search has no effect on which rows are drawn: it
 * only colours the matching parts of each number.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ButtonStyleEnum, stringHighlight } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { Colors, createStyles, scale, useStyles } from '../../../theme';
import { Button } from '../Controls/Buttons/Button/Button';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';
import { CategoryPicture } from './CategoryPicture';

/** A free number on offer. */
export interface NumberListEntry {
  /**
   * Must be unique in the list: it is the row's key and decides which row is open.
   */
  id: string;
  number: string;
  /** One word, such as "Free", or a currency and an amount in either order. */
  price: string;
  /**
   * Tints the picture and the number; without it the picture is black and the number orange.
   */
  color?: string | undefined;
}

interface NumberListProps {
  data: readonly NumberListEntry[];
  /**
   * Gets the very entry from `data` whose button was pressed.
   */
  onSelect: (entry: NumberListEntry) => void;
  /** On the content server. */
  icon?: string | undefined;
  searchValue: string;
  /** Shorter searches don't stand out. */
  minSearchLength: number;
}

/** Free numbers, of which one at a time unfolds the button that takes it. */
export function NumberList({
  data,
  onSelect,
  icon,
  searchValue,
  minSearchLength,
}: NumberListProps) {
  const { t } = useTranslation();
  // An id rather than a position, so the same number stays open when the list is reordered. It
  // isn't cleared when `data` changes: a number that leaves and comes back is open again.
  const [openId, setOpenId] = useState<string>();
  // Looks in `data` instead of only testing `openId`, since the id may belong to a number that is
  // no longer listed. Otherwise every row would be dimmed with none of them open.
  const isOneOpen = data.some(({ id }) => id === openId);
  const { list, row, openRow, dimmed, side, content, take } = useStyles(styles);
  return (
    <View style={list}>
      {data.map((entry) => {
        const isOpen = entry.id === openId;
        // The open row loses its lower rounding to join the panel beneath it, while the others
        // fade to half. With no row open, none fades.
        return (
          <View key={entry.id}>
            <Touchable
              label={`${entry.number}, ${entry.price}`}
              aria-expanded={isOpen}
              pressedOpacity={0.6}
              onPress={() => setOpenId(isOpen ? undefined : entry.id)}
              style={[row, isOpen ? openRow : isOneOpen && dimmed]}
            >
              <View style={side}>
                {icon ? <CategoryPicture path={icon} color={entry.color} /> : null}
              </View>
              <HighlightedNumber {...entry} search={searchValue} minLength={minSearchLength} />
              <Price price={entry.price} />
            </Touchable>
            {isOpen && (
              <View style={content}>
                <Button
                  variant={ButtonStyleEnum.Tertiary}
                  title={t('checkout.steps.selectNumber.options.selectNewNumber')}
                  onPress={() => onSelect(entry)}
                  style={take}
                />
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The number in its own colour, with what matches the search in orange.
 */
function HighlightedNumber({
  number: sentence,
  color = Colors.palette.primary.orange,
  search,
  minLength,
}: NumberListEntry & { search: string; minLength: number }) {
  const { number } = useStyles(styles);
  // Cuts the number into consecutive parts, each marked as matching or not. The parts are drawn in
  // this order, so together they must give back the whole number.
  const parts = stringHighlight({
    sentence,
    highlight: search,
    minHightlightLength: minLength,
  });
  // A part has no id and keeps no state, so its position will do as the key. Parts that don't
  // match are bare strings and take their look from the outer text.
  return (
    <Typography type={TypographyType.P1} bold size={scale(16)} color={color} style={number}>
      {parts.map((part, position) =>
        part.highlight ? (
          <Typography
            key={position}
            type={TypographyType.P1}
            bold
            size={scale(16)}
            color={Colors.palette.primary.orange}
          >
            {part.text}
          </Typography>
        ) : (
          part.text
        ),
      )}
    </Typography>
  );
}

/**
 * The last column of a row, with the currency in smaller type before the amount.
 */
function Price({ price }: Pick<NumberListEntry, 'price'>) {
  const { side, end, large, small } = useStyles(styles);
  // "SAR 150" gives "SAR" in small type and "150" in large. "Free" has no second word, so it is
  // itself drawn large. The filter drops the empty strings that repeated spaces would leave.
  const [first, second] = price.split(' ').filter(Boolean);
  return (
    <View style={[side, end]}>
      {second ? (
        <Typography type={TypographyType.L4} size={scale(10)} style={small}>
          {first}
        </Typography>
      ) : null}
      <Typography type={TypographyType.L2} bold size={scale(14)} style={large}>
        {second ?? first}
      </Typography>
    </View>
  );
}

/**
 * `side` serves both the picture and the price. Its minimum width is kept even without a picture,
 * so the numbers start at the same place. `ltr` makes a number read from left to right in a
 * right-to-left language too.
 */
const styles = createStyles(({ checkout }) => ({
  list: { gap: scale(10), marginTop: scale(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scale(44),
    paddingHorizontal: scale(12),
    borderRadius: scale(8),
    backgroundColor: checkout.numberSelectContainer,
    boxShadow: `0 ${scale(1)}px ${scale(4)}px rgba(0, 0, 0, 0.12)`,
  },
  openRow: { borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  dimmed: { opacity: 0.5 },
  side: { flexDirection: 'row', alignItems: 'baseline', gap: scale(4), minWidth: scale(64) },
  end: { justifyContent: 'flex-end' },
  number: { flex: 1, writingDirection: 'ltr' },
  small: { color: checkout.phoneNumber },
  large: { color: checkout.phoneNumber },
  content: {
    alignItems: 'center',
    paddingVertical: scale(12),
    borderBottomStartRadius: scale(8),
    borderBottomEndRadius: scale(8),
    backgroundColor: checkout.numberSelectContainer,
  },
  take: { width: '90%' },
}));
