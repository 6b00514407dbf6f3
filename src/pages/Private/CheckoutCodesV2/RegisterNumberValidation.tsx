/*
 * Joins the shared step wiring to the registered-number unit and draws the code entry while this
 * step is current.
 */
import { CheckoutStepIdentifierEnum, useCheckoutRegisteredNumberValidation } from 'tavro_library';
import { NumberCodeEntry } from './NumberCodeEntry';
import { useNumberStep } from './useNumberStep';

/** Proves the number that the identity check has accepted. */
export function RegisterNumberValidation() {
  const { isCurrent, options, entry } = useNumberStep(
    CheckoutStepIdentifierEnum.RegisteredNumberValidation,
  );
  // onResetState is taken out because the rest is spread on and would reach CodeEntry as a prop.
  const { onResetState, ...unit } = useCheckoutRegisteredNumberValidation(options);
  return isCurrent && <NumberCodeEntry {...entry} {...unit} msisdn={options.validatedNumber} />;
}
