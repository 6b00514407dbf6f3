import { yupResolver } from '@hookform/resolvers/yup';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import {
  CREDIT_CARD_INITAL_VALUES,
  CreditCardFormValidationSchema,
  getCardProperties,
} from './cardRules';

/** The form for a card that is typed or scanned. What is in it lives as long as its screen. */
export function useCardForm() {
  const { control, setValue, reset, getValues } = useForm({
    defaultValues: CREDIT_CARD_INITAL_VALUES,
    resolver: yupResolver(CreditCardFormValidationSchema),
    mode: 'onChange',
  });
  const values = { ...CREDIT_CARD_INITAL_VALUES, ...useWatch({ control }) };
  const { errors, isValid, isDirty } = useFormState({ control });
  return {
    values,
    errors,
    isValid,
    isDirty,
    cardProperties: getCardProperties(values.cardNumber),
    /** As they are now, also right after a change. */
    getValues,
    change: (name: keyof typeof values, value: string | boolean) =>
      setValue(name, value, { shouldValidate: true, shouldDirty: true }),
    /** With nothing given, the form is empty again. */
    fill: (card = CREDIT_CARD_INITAL_VALUES) => {
      reset();
      for (const [name, value] of Object.entries(card))
        setValue(name as keyof typeof values, value, { shouldValidate: true, shouldDirty: true });
    },
  };
}

export type CardForm = ReturnType<typeof useCardForm>;
