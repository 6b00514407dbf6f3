/*
 * Draws a bottom sheet with one number, its price if there is one, and a button each for changing
 * and confirming. It holds no state: the parent decides whether it is open and what it shows.
 * Closing the sheet and the button for another number both end in onChange, so the parent has one
 * way out to handle, and confirming goes through onSubmitSelectNumber.
 */
import { View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { NewNumberIconV2 } from '../../../assets';
import { BadgeV2 } from '../../../components/UI-V2/Badge/Badge';
import { BottomSheetModal } from '../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import type { ChipProps } from '../../../components/UI-V2/Chip/Chip';
import { ListItem, type ListItemData } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { KindPicture } from './SelectNumberTypeStep';

interface NumberSelectBottomSheetModalProps {
  isModalOpen: boolean;
  isLoading: boolean;
  /**
   * Spread into the row before the picture and the badge are set, so a leftElement or rightElement
   * given here is overwritten.
   */
  numberToShow: ListItemData;
  /** The class of the number, with its price. */
  selectedChip: ChipProps;
  /**
   * Does not close the sheet by itself; isModalOpen stays as it is until the parent changes it.
   */
  onSubmitSelectNumber: () => void;
  /** The buyer closes the sheet. */
  onChange: () => void;
}

/** Asks whether the number that was tapped is the one. */
export function NumberSelectBottomSheetModal({
  isModalOpen,
  isLoading,
  numberToShow,
  selectedChip: { description: price },
  onSubmitSelectNumber,
  onChange,
}: NumberSelectBottomSheetModalProps) {
  const { t } = useTranslation();
  const { title, row, buttons, button } = useStyles(styles);
  // Serves as the visible heading and as the accessibility label, so a screen reader announces the
  // sheet with the words that are on it.
  const heading = t('checkout.v2.steps.selectNumber.newNumber.selectedNumberTitle');
  // The price is the description of the chip. Without one an empty fragment takes the place of the
  // badge, so rightElement is set in both cases and no empty badge is drawn.
  return (
    <BottomSheetModal
      visible={isModalOpen}
      isLoading={isLoading}
      onClose={onChange}
      accessibilityLabel={heading}
      headerElement={
        <TypographyV2 type={TypographyTypeV2.ButtonL} role="heading" style={title}>
          {heading}
        </TypographyV2>
      }
      middleElement={
        <ListItem
          item={{
            ...numberToShow,
            leftElement: <KindPicture source={NewNumberIconV2} />,
            rightElement: price ? (
              <BadgeV2 variant="success" value={price} textType={TypographyTypeV2.ButtonM} />
            ) : (
              <></>
            ),
          }}
          titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
          descriptionComponentProps={{ type: TypographyTypeV2.Caption }}
          style={row}
        />
      }
      footerElement={
        <View style={buttons}>
          <ButtonV2
            title={t('checkout.v2.steps.selectNumber.modal.buttons.change')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Tertiary}
            fullWidth
            onPress={onChange}
            style={button}
          />
          <ButtonV2
            title={t('checkout.v2.steps.selectNumber.modal.buttons.confirm')}
            size={ButtonSize.Large}
            fullWidth
            onPress={onSubmitSelectNumber}
            style={button}
          />
        </View>
      }
    />
  );
}

/**
 * Both buttons start from a width of 0 instead of the width of their text. The room they grow into
 * is therefore shared without regard to which label is longer, and a long translation does not
 * squeeze its neighbour.
 */
const styles = createStyles(({ V2 }) => ({
  title: { color: V2.text.primary, textAlign: 'center' },
  row: {
    marginVertical: scale(24),
    paddingHorizontal: scale(16),
    borderWidth: scale(1),
    borderColor: V2.listItem.divider,
    backgroundColor: V2.background.surface.primary,
  },
  buttons: { flexDirection: 'row', gap: scale(16) },
  button: { flexBasis: 0 },
}));
