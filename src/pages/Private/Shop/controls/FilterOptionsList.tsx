/*
 * Draws a horizontally scrolling row of filter options, as text pills or as colour discs. The two
 * exported lists differ only in how they name an option and what they draw for it, and hand both
 * as functions to one shared generic list. That list wraps each option in a checkbox and reports a
 * press by the option's id. Nothing here keeps state, so a pill or disc changes its look only when
 * the parent passes new options.
 */
import { type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface FilterOption {
  id: string;
  selected: boolean;
}

interface OptionsListProps<Option> {
  options: readonly Option[];
  /**
   * Gets only the id. The parent has to flip `selected` itself and pass the options down again.
   */
  handleOptionSelect: (id: string) => void;
  disabled?: boolean;
}

interface FilterOptionsListProps<Option> extends OptionsListProps<Option> {
  /**
   * Names the option for the checkbox around it; a colour disc has no text of its own to read out.
   */
  getLabel: (option: Option) => string;
  renderOption: (option: Option) => ReactNode;
}

/** Options side by side, any of which can be on. */
function FilterOptionsList<Option extends FilterOption>({
  options,
  handleOptionSelect,
  disabled = false,
  getLabel,
  renderOption,
}: FilterOptionsListProps<Option>) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={{ marginTop: scale(15) }}>
      {options.map((option) => (
        <Touchable
          key={option.id}
          label={getLabel(option)}
          role="checkbox"
          aria-checked={option.selected}
          disabled={disabled}
          onPress={() => handleOptionSelect(option.id)}
        >
          {renderOption(option)}
        </Touchable>
      ))}
    </ScrollView>
  );
}

export const FilterLabelOptionsList = (
  props: OptionsListProps<FilterOption & { label: string }>,
) => (
  <FilterOptionsList
    {...props}
    getLabel={({ label }) => label}
    renderOption={(option) => <FilterLabelOption {...option} />}
  />
);

export const FilterColorOptionsList = (
  props: OptionsListProps<FilterOption & { colorCode: string; colorName: string }>,
) => (
  <FilterOptionsList
    {...props}
    getLabel={({ colorName }) => colorName}
    renderOption={(option) => <FilterColorOption {...option} />}
  />
);

/**
 * A later entry in the style array wins, so the selected background covers the one from `pill`.
 * While unselected the entry is `false`, which React Native skips.
 */
function FilterLabelOption({ label, selected }: { label: string; selected: boolean }) {
  const { optionList } = useTheme().theme;
  const { pill } = useStyles(styles);
  return (
    <View style={[pill, selected && { backgroundColor: optionList.selected }]}>
      <Typography
        bold
        uppercase
        letterSpacing={0.5}
        color={selected ? optionList.label.selected : optionList.label.default}
      >
        {label}
      </Typography>
    </View>
  );
}

/**
 * Being on shows in the border, as the background is taken up by the option's own colour. The
 * border is 2 wide in both states, so a press doesn't shift the row.
 */
function FilterColorOption({ colorCode, selected }: { colorCode: string; selected: boolean }) {
  const { optionList } = useTheme().theme;
  const { disc } = useStyles(styles);
  return (
    <View
      style={[
        disc,
        { backgroundColor: colorCode },
        selected && { borderColor: optionList.selected },
      ]}
    />
  );
}

const styles = createStyles(({ optionList }) => ({
  pill: {
    marginEnd: scale(8),
    paddingVertical: scale(9),
    paddingHorizontal: scale(15),
    borderRadius: scale(20),
    backgroundColor: optionList.default,
  },
  disc: {
    ...circle(40),
    marginEnd: scale(8),
    borderWidth: 2,
    borderColor: optionList.default,
  },
}));
