/*
 * Draws the panel with the city, the address, a warning about stock and the confirm button. It
 * makes no decision of its own: the parent says whether the button is disabled and whether the
 * warning shows. The city button is never disabled here, so another city can be chosen even when
 * the current one has no stock or none is set.
 */
import { View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { ChevronDownIcon } from '../../../../assets/icons-v2';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { ErrorWarning } from '../../../../components/UI/Controls/Input/ErrorWarning';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';

interface SelectDeliveryAddressFooterProps {
  /** The city that is delivered to. */
  location: string;
  address: string;
  /** Nothing can be delivered to the city just now. */
  isOutOfStock?: boolean | undefined;
  /**
   * Separate from isOutOfStock, which shows the warning but does not disable the button.
   */
  isConfirmButtonDisabled: boolean;
  /**
   * Also reachable with an empty location, when the button has just its arrow to show and takes
   * its spoken name from a translation.
   */
  onLocationPress: () => void;
  onConfirmAddress: () => void;
}

/** Where the parcel would go, and the button that says yes to it. */
export function SelectDeliveryAddressFooter({
  location,
  address,
  isOutOfStock = false,
  isConfirmButtonDisabled,
  onLocationPress,
  onConfirmAddress,
}: SelectDeliveryAddressFooterProps) {
  const { t } = useTranslation();
  // Added to the panel's own padding and not put in its place, so the gap below the button stays.
  // If scale(16) gives 16 and the inset is 34, the padding is 50.
  const { bottom } = useInsets();
  const { panel, line, title, city, found } = useStyles(styles);
  return (
    <View style={[panel, { paddingBottom: scale(16) + bottom }]}>
      <View style={line}>
        <TypographyV2 type={TypographyTypeV2.H5} role="heading" style={title}>
          {t('checkout.delivery.subSteps.selectAddress.footer.title')}
        </TypographyV2>
        <ButtonV2
          title={location}
          accessibilityLabel={location || t('accessibility.chooseCity')}
          buttonType={ButtonType.Ghost}
          size={ButtonSize.Small}
          rightIcon={ChevronDownIcon}
          onPress={onLocationPress}
          style={city}
        />
      </View>
      <TypographyV2 type={TypographyTypeV2.BodyM} style={found}>
        {address}
      </TypographyV2>
      {isOutOfStock && (
        <ErrorWarning showIcon errorMessage={t('checkout.delivery.stocks.noLocation')} />
      )}
      <ButtonV2
        title={t('checkout.delivery.subSteps.selectAddress.footer.confirm.button')}
        size={ButtonSize.Large}
        fullWidth
        disabled={isConfirmButtonDisabled}
        onPress={onConfirmAddress}
      />
    </View>
  );
}

/**
 * The automatic margin after the title pushes the city button to the far end of the line. Both may
 * shrink, so a long city name and the title share the width, and marginEnd follows the reading
 * direction, which keeps the layout right in right-to-left languages.
 */
const styles = createStyles(({ V2: { background, text } }) => ({
  panel: {
    gap: scale(8),
    paddingTop: scale(16),
    paddingHorizontal: scale(16),
    backgroundColor: background.surface.primary,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(16) },
  title: { flexShrink: 1, marginEnd: 'auto' },
  // Its picture ends where the panel's content does.
  city: { flexShrink: 1, marginEnd: scale(-12) },
  // Nothing jumps while there is no address.
  found: { minHeight: scale(18), color: text.secondary },
}));
