/*
 * Shows the current choice as a text with an arrow and opens a popover with the options when
 * pressed. Whether it is open is the component's own state, while the choice belongs to the
 * parent: a picked id goes out through onSelect, and the label changes once the parent passes it
 * back as selectedOptionId. The type parameter ties the ids reported to those of the options.
 */
import { useState } from 'react';
import { Image } from 'react-native';
import { ActionsList, type ListedAction } from '../../../../components/ActionsList/ActionsList';
import { Popover } from '../../../../components/overlay/Popover';
import { PopUpContent } from '../../../../components/PopUp/PopUpContent';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { ArrowIcon } from '../../../../assets';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';

interface DropdownProps<Id extends string> {
  options: readonly ListedAction<Id>[];
  /** Nothing until the user has chosen. */
  selectedOptionId?: string | undefined;
  /** Stands in its place until then. */
  placeholder: string;
  /**
   * Gets the id of the pressed option, even if it is the one already chosen.
   */
  onSelect: (id: Id) => void;
}

/** A choice whose options open below it. */
export function Dropdown<Id extends string>({
  options,
  selectedOptionId,
  placeholder,
  onSelect,
}: DropdownProps<Id>) {
  const [isOpen, setIsOpen] = useState(false);
  const { dropdown, modal } = useTheme().theme;
  const drawn = useStyles(styles);
  // An id that matches none of the options falls back to the placeholder, just as no id does, so
  // options that arrive later than the choice do no harm.
  const label = options.find(({ id }) => id === selectedOptionId)?.label ?? placeholder;
  // Text and arrow share this colour, which marks the open state along with the turned arrow.
  const color = dropdown.text[isOpen ? 'open' : 'closed'];
  return (
    <Popover
      isVisible={isOpen}
      duration={0}
      offset={scale(20)}
      pointerColor={modal.modalBackground}
      label={placeholder}
      onRequestClose={() => setIsOpen(false)}
      style={drawn.bubble}
      content={
        <PopUpContent showHeader={false}>
          <ActionsList
            noIcon
            noDivider
            options={options}
            onPressOption={(id) => {
              // Closes first and then reports, so the list is already set to close whatever the
              // parent does with the choice.
              setIsOpen(false);
              onSelect(id);
            }}
          />
        </PopUpContent>
      }
    >
      <Touchable
        label={label}
        aria-expanded={isOpen}
        drawnSize={{ width: 44, height: scale(18) }}
        onPress={() => setIsOpen(true)}
        style={drawn.control}
      >
        <Typography
          type={TypographyType.P2}
          bold
          uppercase
          align="left"
          size={scale(12)}
          lineHeight={scale(18)}
          letterSpacing={scale(1)}
          color={color}
          style={drawn.label}
        >
          {label}
        </Typography>
        <Image
          source={ArrowIcon}
          resizeMode="contain"
          style={[drawn.arrow, { tintColor: color }, isOpen && drawn.turned]}
        />
      </Touchable>
    </Popover>
  );
}

/**
 * The label may shrink so that a long option leaves room for the arrow. The arrow image is turned
 * by half when the list is open, which spares a second picture.
 */
const styles = createStyles(() => ({
  bubble: { width: Metrics.screen.width - scale(20), borderRadius: scale(12) },
  control: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  label: { flexShrink: 1 },
  arrow: { width: scale(8), height: scale(4) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
