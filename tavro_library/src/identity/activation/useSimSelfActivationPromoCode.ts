/*
 * Keeps a promo code with its touched and valid flags in one state, so that they can be cleared
 * together, and separately whether the field is open.
 */
import { useState } from 'react';

const NO_CODE = { promoCode: '', isPromoCodeTouched: false, isPromoCodeValid: false };

/** The field for a promo code, which is checked only with the basket. */
export function useSimSelfActivationPromoCode() {
  const [isPromoCodeActive, setIsPromoCodeActive] = useState(false);
  const [code, setCode] = useState(NO_CODE);
  return {
    ...code,
    isPromoCodeActive,
    setPromoCode: (promoCode: string) => setCode((previous) => ({ ...previous, promoCode })),
    setIsPromoCodeTouched: (isPromoCodeTouched: boolean) =>
      setCode((previous) => ({ ...previous, isPromoCodeTouched })),
    // Looks at no code: both flags simply become true, even for an empty field.
    validatePromoCode: () =>
      setCode((previous) => ({ ...previous, isPromoCodeTouched: true, isPromoCodeValid: true })),
    handlePromoCodeToggle: () => {
      // Opening and closing both clear the code and its flags.
      setIsPromoCodeActive(!isPromoCodeActive);
      setCode(NO_CODE);
    },
  };
}
