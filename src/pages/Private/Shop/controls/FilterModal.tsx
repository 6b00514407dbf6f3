/*
 * Draws a filter button and the sheet it opens, and keeps the user's changes apart from the
 * filters in force until they are confirmed. Two lists feed the controls: applied, from the
 * parent, and pending, held here, whose entries take precedence. Choosing an option or moving a
 * slider writes to pending alone; confirming hands that list to the parent and empties it. Closing
 * the sheet leaves pending as it is, so the user can come back to an unfinished choice.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  ButtonStyleEnum,
  FilterTypeEnum,
  type SelectedFilterOption,
  type ShopFilter,
} from 'tavro_library';
import { Overlay } from '../../../../components/overlay/Overlay';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { IconButton } from '../../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';
import { FilterColorOptionsList, FilterLabelOptionsList } from './FilterOptionsList';
import { findOption, setRange, toggleOption } from './pendingFilters';
import { Slider } from './Slider';

interface FilterModalProps {
  availableFilters: readonly ShopFilter[];
  /** Those that are on. */
  selectedFilterOptions: readonly SelectedFilterOption[];
  /** Gets what has changed since. */
  handleApplyFilters: (changes: readonly SelectedFilterOption[]) => void;
  /**
   * Called without arguments: the parent is expected to drop the filters it has applied.
   */
  handleClearFilters: () => void;
}

/** A button with the sheet on which filters are chosen. They hold once they are applied. */
export function FilterModal({
  availableFilters,
  selectedFilterOptions: applied,
  handleApplyFilters,
  handleClearFilters,
}: FilterModalProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  const { bottom } = useInsets();
  const drawn = useStyles(styles);
  const [isVisible, setIsVisible] = useState(false);
  // Holds differences from the applied filters, including options switched off, and not the full
  // selection.
  const [pending, setPending] = useState<readonly SelectedFilterOption[]>([]);
  // Used for the cross, the back action, the backdrop and leaving the page; none of them discards
  // what is pending.
  const close = () => setIsVisible(false);
  // Ends a visit for good. If pending were kept after applying or clearing, its old entries would
  // go on hiding the applied filters.
  const finish = () => {
    setPending([]);
    close();
  };

  // Draws the control that suits the filter's type, filled with the state that the user would get
  // by confirming now.
  const drawControl = (filter: ShopFilter) => {
    // A pending entry wins even when it says isSelected false: an applied Blue that was just
    // switched off is found in pending and shown unchecked. Applied is consulted when pending has
    // no entry at all.
    const find = (id: string) =>
      findOption(pending, filter.id, id) ?? findOption(applied, filter.id, id);
    // Replaces the options' own selected flag with the state found here; an option in neither list
    // is unselected.
    const mark = <Option extends { id: string }>(options: readonly Option[]) =>
      options.map((option) => ({ ...option, selected: find(option.id)?.isSelected ?? false }));
    // Needs both lists, because whether a press switches an option on or off depends on what is
    // applied as well as on what is pending.
    const select = (id: string) => setPending(toggleOption({ pending, applied }, filter, id));
    switch (filter.type) {
      case FilterTypeEnum.OptionsList:
        return <FilterLabelOptionsList options={mark(filter.fields)} handleOptionSelect={select} />;
      case FilterTypeEnum.ColorList:
        return <FilterColorOptionsList options={mark(filter.fields)} handleOptionSelect={select} />;
      // The props after the spread override those of the range itself. A range in neither list
      // starts at its full width, so one from 10 to 5000 shows both ends at their limits.
      case FilterTypeEnum.RangeList:
        return filter.fields.map((range) => (
          <Slider
            {...range}
            key={range.id}
            title={filter.title}
            values={find(range.id)?.values ?? [range.min, range.max]}
            onChange={(id, values) => setPending(setRange(pending, filter, id, values))}
          />
        ));
    }
  };

  // Names the button, the overlay and the heading alike.
  const title = t('shop.filterTitle');
  return (
    <>
      <View style={drawn.button}>
        <IconButton
          name="Filter"
          size={20}
          tintColor={text.black}
          accessibilityLabel={title}
          onPress={() => setIsVisible(true)}
        />
      </View>
      <Overlay
        isVisible={isVisible}
        label={title}
        backdropColor="transparent"
        onBack={close}
        onBackdropPress={close}
        onPageLeft={close}
      >
        <View style={[drawn.sheet, { paddingBottom: bottom + scale(40) }]}>
          <View style={drawn.header}>
            <Typography type={TypographyType.H5} align="left" role="heading">
              {title}
            </Typography>
            <IconButton
              name="Cross"
              size={16}
              tintColor={text.black}
              accessibilityLabel={t('accessibility.close')}
              onPress={close}
            />
          </View>
          <ScrollView>
            {availableFilters.map((filter) => (
              <View key={filter.id} style={drawn.filter}>
                <Typography bold uppercase align="left" size={scale(12)}>
                  {filter.title}
                </Typography>
                {drawControl(filter)}
              </View>
            ))}
          </ScrollView>
          <Button
            title={t('shop.filterConfirm')}
            disabled={pending.length === 0}
            onPress={() => {
              // The parent gets the changes before finish empties them. The button is disabled
              // while nothing is pending, so this list has at least one entry.
              handleApplyFilters(pending);
              finish();
            }}
          />
          <Button
            title={t('shop.filterClear')}
            variant={ButtonStyleEnum.Tertiary}
            disabled={applied.length === 0}
            onPress={() => {
              // Pending changes go as well, since finish empties them. With no filter applied the
              // button is disabled, even if something is pending.
              handleClearFilters();
              finish();
            }}
          />
        </View>
      </Overlay>
    </>
  );
}

/**
 * The sheet grows with its filters from 450 up to nine tenths of the screen; beyond that the
 * ScrollView gives way and the header and buttons stay in sight. The shadow's colour gets 66
 * appended, 102 of 255 or 40% opacity, so it has to be a six-digit hex.
 */
const styles = createStyles(({ modal }) => ({
  button: { marginStart: scale(30) },
  sheet: {
    width: Metrics.screen.width,
    minHeight: scale(450),
    maxHeight: Metrics.screen.height * 0.9,
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    backgroundColor: modal.modalBackground,
    boxShadow: `0 0 ${scale(16)}px ${modal.shadow}66`,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: scale(30),
    paddingBottom: scale(10),
  },
  filter: { marginBottom: scale(25), paddingHorizontal: scale(30) },
}));
