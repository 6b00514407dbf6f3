import { CreditCardTypes } from 'tavro_library';
import { AmexIcon, MadaIcon, MastercardIcon, VisaIcon } from '../../assets';

const brandPictures: Partial<Record<string, number>> = {
  [CreditCardTypes.MADA]: MadaIcon,
  [CreditCardTypes.AMEX]: AmexIcon,
  [CreditCardTypes.VISA]: VisaIcon,
  [CreditCardTypes.MASTERCARD]: MastercardIcon,
};

/** The sign of a card's brand, where there is one. */
export const resolveBrandingIcon = (brand = '') => brandPictures[brand];
