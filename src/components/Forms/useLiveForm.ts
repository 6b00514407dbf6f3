import { yupResolver } from '@hookform/resolvers/yup';
import {
  useForm,
  useFormState,
  useWatch,
  type DefaultValues,
  type Path,
  type PathValue,
} from 'react-hook-form';
import type { ObjectSchema } from 'yup';

/** A form that is judged with every change. What is in it lives as long as its screen. */
export function useLiveForm<Values extends object>(
  schema: ObjectSchema<Values>,
  initialValues: Values,
) {
  const { control, setValue, reset, getValues, trigger } = useForm<Values>({
    defaultValues: initialValues as DefaultValues<Values>,
    resolver: yupResolver(schema) as never,
    mode: 'onChange',
  });
  const values: Values = { ...initialValues, ...useWatch({ control }) };
  const { errors, isValid, isDirty } = useFormState({ control });
  const change = <Name extends keyof Values & string>(name: Name, value: Values[Name]) =>
    setValue(name as unknown as Path<Values>, value as PathValue<Values, Path<Values>>, {
      shouldValidate: true,
      shouldDirty: true,
    });
  return {
    values,
    errors: errors as Partial<Record<keyof Values, { message?: string }>>,
    isValid,
    isDirty,
    /** As they are now, also right after a change. */
    getValues: getValues as () => Values,
    change,
    /** Judges the whole form anew, for rules that look at other fields too. */
    changeAll: (changes: Partial<Values>) => {
      for (const name in changes)
        setValue(
          name as unknown as Path<Values>,
          changes[name] as PathValue<Values, Path<Values>>,
          { shouldDirty: true },
        );
      void trigger();
    },
    /** With nothing given, the form is empty again. */
    fill: (given: Values = initialValues) => {
      reset();
      for (const name in given) change(name, given[name]);
    },
  };
}

export type LiveForm<Values extends object> = ReturnType<typeof useLiveForm<Values>>;
