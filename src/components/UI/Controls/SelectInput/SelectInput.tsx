/*
 * Draws a field that shows the chosen option and, when pressed, asks for a full-screen list to
 * choose from. The open state and the choice belong to the caller: the field reports through its
 * handlers and shows what the props then say. Only the search text is kept here, and it filters
 * the options by name before they reach Select.
 */
import { useState } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { BackIcon } from '../../../../assets';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';
import { StyledTextTitle } from '../../../UI-V2/TextField/StyledTextTitle';
import { TypographyTypeV2 } from '../../../UI-V2/Typography/Typography';
import { DropdownSearch } from '../Dropdown/DropdownSearch';
import { Select, type SelectOption } from '../Select/Select';
import { Touchable } from '../Touchable/Touchable';
import { SelectInputOption, SelectInputText } from './SelectInputOption';

/**
 * Option may carry more than id and name; the handler gets back the same object that the list was
 * given.
 */
interface SelectInputProps<Option extends SelectOption> {
  /**
   * Select makes its row keys from the id followed by the name, so that pair must be unique in the
   * list.
   */
  dropdownOptions?: readonly Option[] | undefined;
  /**
   * Shown by its name without a lookup, so an option that is absent from dropdownOptions is still
   * displayed.
   */
  selectedOption?: Option | undefined;
  /** Shown while nothing is chosen. */
  placeholder?: string | undefined;
  /**
   * Must follow what handleSelectStatus asks for, or pressing the field has no visible effect.
   */
  isOpen: boolean;
  /** Asks the screen to open or close the list. */
  handleSelectStatus: (isOpen: boolean) => void;
  /**
   * Called before handleSelectStatus(false), so the caller hears of the choice first and of the
   * closing second.
   */
  onOptionSelected: (option: Option) => void;
  /**
   * Blocks the press that opens the list, but doesn't close a list that isOpen already shows.
   */
  disabled?: boolean | undefined;
  /** Title of the list, and of the field once an option is chosen. */
  headerLabel?: string | undefined;
  /** A picture in place of the list's back arrow. */
  headerIcon?: ImageSourcePropType | undefined;
  /** Offers a search by name. */
  shouldRenderSearch?: boolean | undefined;
  /** Draws a line between two options. */
  shouldRenderDivider?: boolean | undefined;
}

/** A field whose value is chosen from a list. */
export function SelectInput<Option extends SelectOption>({
  dropdownOptions = [],
  selectedOption,
  placeholder,
  isOpen,
  handleSelectStatus,
  onOptionSelected,
  disabled = false,
  headerLabel,
  headerIcon,
  shouldRenderSearch = false,
  shouldRenderDivider = false,
}: SelectInputProps<Option>) {
  const { field, chosenField, column, faint, arrow, arrowUp } = useStyles(styles);
  // Outlives the closing of the list, because this component stays mounted around it. While it is
  // empty every name matches, so a field without a search offers all its options.
  const [searched, setSearched] = useState('');

  // Runs for the top bar's button alone. Choosing an option skips it and keeps the search: after
  // "AN" has narrowed Apple, Mango and Banana to the last two, the next opening shows those two
  // again.
  const close = () => {
    setSearched('');
    handleSelectStatus(false);
  };

  return (
    <Select
      isOpen={isOpen}
      dropdownOptions={dropdownOptions.filter(({ name }) =>
        name.toLowerCase().includes(searched.toLowerCase()),
      )}
      headerLabel={headerLabel}
      headerIcon={headerIcon}
      shouldRenderDivider={shouldRenderDivider}
      renderSearch={
        shouldRenderSearch
          ? () => <DropdownSearch searchValue={searched} onChangeValue={setSearched} />
          : undefined
      }
      handleClose={close}
      renderItem={(option) => (
        <SelectInputOption
          label={option.name}
          onPress={() => {
            onOptionSelected(option);
            handleSelectStatus(false);
          }}
        >
          <SelectInputText type={TypographyTypeV2.ButtonL}>{option.name}</SelectInputText>
        </SelectInputOption>
      )}
    >
      <Touchable
        // What the field shows names it.
        label={selectedOption || placeholder ? undefined : headerLabel}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={() => handleSelectStatus(!isOpen)}
        style={[field, selectedOption && chosenField]}
      >
        <View style={column}>
          {headerLabel && selectedOption && <StyledTextTitle>{headerLabel}</StyledTextTitle>}
          <SelectInputText
            type={TypographyTypeV2.BodyL}
            style={(disabled || !selectedOption) && faint}
          >
            {selectedOption?.name ?? placeholder}
          </SelectInputText>
        </View>
        {!disabled && (
          <Image source={BackIcon} resizeMode="contain" style={[arrow, isOpen && arrowUp]} />
        )}
      </Touchable>
    </Select>
  );
}

/**
 * Where two styles are combined, the later one wins. The paddingVertical of chosenField overrides
 * the 15 above and below but leaves the sides, which makes room for the title over the value. The
 * transform of arrowUp replaces that of arrow instead of adding to it, so the picture turns from
 * pointing down to pointing up.
 */
const styles = createStyles((theme) => ({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: Metrics.screen.width * 0.9,
    minHeight: scale(55),
    padding: 15,
    borderWidth: scale(1),
    borderRadius: scale(8),
    borderColor: theme.V2.border.secondary,
  },
  chosenField: { paddingVertical: 0 },
  column: { flexShrink: 1, maxWidth: '90%' },
  faint: { color: theme.V2.textField.search.placeholderColor },
  // The picture points left.
  arrow: {
    width: scale(24),
    height: scale(24),
    tintColor: theme.V2.textField.text.textColor,
    transform: [{ rotate: '-90deg' }],
  },
  arrowUp: { transform: [{ rotate: '90deg' }] },
}));
