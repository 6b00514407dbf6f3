import { useLiveForm } from '../Forms/useLiveForm';
import {
  CREDIT_CARD_INITAL_VALUES,
  CreditCardFormValidationSchema,
  getCardProperties,
} from './cardRules';

/** The form for a card that is typed or scanned. */
export function useCardForm() {
  const form = useLiveForm(CreditCardFormValidationSchema, CREDIT_CARD_INITAL_VALUES);
  return { ...form, cardProperties: getCardProperties(form.values.cardNumber) };
}

export type CardForm = ReturnType<typeof useCardForm>;
