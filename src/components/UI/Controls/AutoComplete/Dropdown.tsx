/*
 * Draws options in a scroll view of limited height, adding a page of them whenever the scroll
 * position reaches the end. Rows come from `renderItem` when it is given; otherwise `DefaultRow`
 * draws them and a press goes to `selectOption`, then to `closeAutoComplete`. The number of pages
 * is the only state, and both the drawn slice and the check for more depend on it.
 */
import { Fragment, useState, type ReactNode } from 'react';
import {
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Touchable } from '../Touchable/Touchable';

/**
 * Sets the least height of a default row and the greatest height of the list: before scaling, 5
 * rows of 54 make 270. Rows from `renderItem` of another height change how many fit.
 */
export const DROPDOWN_ROW_HEIGHT = scale(54);
const PAGE_LENGTH = 15;

interface DropdownProps<Option> {
  backgroundColor?: string | undefined;
  dropdownOptions: readonly Option[];
  /** More options than this have to be scrolled. */
  maxNumbersToPresent?: number;
  /** Draws an option; all but the last one may have a line below them. */
  renderItem?: ((option: Option, isNotLast: boolean, index: number) => ReactNode) | undefined;
  /**
   * Compared by `name`, so options that share a name are marked together.
   */
  selectedOption?: { name?: string } | undefined;
  /** Without `renderItem`: an option was pressed. */
  selectOption?: ((option: Option) => void) | undefined;
  closeAutoComplete?: (() => void) | undefined;
}

/** A scrolling list below an input, which draws more of its options each time its end is reached. */
export function Dropdown<Option extends { id?: string; name?: string }>({
  backgroundColor,
  dropdownOptions,
  maxNumbersToPresent = 5,
  renderItem,
  selectedOption,
  selectOption,
  closeAutoComplete,
}: DropdownProps<Option>) {
  // Kept when the options change: after growing to 2 pages, a new list starts with up to 30 rows.
  const [pages, setPages] = useState(1);
  const drawn = dropdownOptions.slice(0, pages * PAGE_LENGTH);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // Phones round the three sizes each in its own way.
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    // With 40 options, 15 are drawn, then 30, then 40, as a slice stops at the end of the array.
    // The length check then ends the growth; without it, scrolling at the end would go on raising
    // `pages` and drawing again for nothing.
    if (isAtEnd && drawn.length < dropdownOptions.length) setPages(pages + 1);
  };

  // Gives nothing when `selectOption` is missing too, so a caller has to pass that or
  // `renderItem`.
  const renderOption = (option: Option) =>
    selectOption && (
      <DefaultRow
        name={option.name}
        isSelected={option.name === selectedOption?.name}
        onPress={() => {
          selectOption(option);
          closeAutoComplete?.();
        }}
      />
    );

  // Rows are keyed by position because `id` is optional. `isNotLast` counts against all options,
  // not the drawn ones: with 15 of 40 drawn, the row at index 14 still gets true, as more will
  // follow it.
  return (
    <ScrollView
      nestedScrollEnabled
      overScrollMode="never"
      // The press that chooses must not be spent on closing the keyboard.
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      scrollEventThrottle={1000}
      onScroll={onScroll}
      style={[list, { backgroundColor, maxHeight: DROPDOWN_ROW_HEIGHT * maxNumbersToPresent }]}
    >
      {drawn.map((option, index) => (
        <Fragment key={index}>
          {renderItem
            ? renderItem(option, index < dropdownOptions.length - 1, index)
            : renderOption(option)}
        </Fragment>
      ))}
    </ScrollView>
  );
}

interface DefaultRowProps {
  name: string | undefined;
  isSelected: boolean;
  onPress: () => void;
}

function DefaultRow({ name, isSelected, onPress }: DefaultRowProps) {
  const { theme } = useTheme();
  const { row, selected, text } = useStyles(styles);
  return (
    <Touchable
      label={name}
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[row, isSelected && selected]}
    >
      <Typography
        type={TypographyType.P1}
        lineHeight={scale(24)}
        letterSpacing={scale(0.5)}
        align="left"
        color={theme.input.dropdown.title}
        style={text}
      >
        {name}
      </Typography>
    </Touchable>
  );
}

/**
 * Needs no theme, as the list's colour comes in as a prop.
 */
const list: ViewStyle = { width: '100%', borderRadius: scale(8) };

const styles = createStyles(({ input }) => ({
  row: {
    justifyContent: 'center',
    minHeight: DROPDOWN_ROW_HEIGHT,
    backgroundColor: input.dropdown.background,
  },
  selected: { backgroundColor: input.dropdown.selected },
  text: { maxWidth: '75%', marginStart: scale(15) },
}));
