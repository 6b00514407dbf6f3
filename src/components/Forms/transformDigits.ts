import { transformPhoneNumber } from 'tavro_library';

/** The digits of a typed text; Arabic ones count too. */
export const transformDigits = (typed: string) => transformPhoneNumber(typed).replace(/\D/g, '');
