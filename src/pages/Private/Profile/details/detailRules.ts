import { getCustomerEmailValidationSchema, ProfileCategoryContentTypeEnum } from 'tavro_library';

const { TEXT, EMAIL } = ProfileCategoryContentTypeEnum;

/** One or two words of 3 to 20 characters in all, with a letter at either end. */
const NAME = /^(?!.*\s.*\s)[a-zA-Z\u0600-\u06FF][\w\u0600-\u06FF\s-]{1,18}[a-zA-Z\u0600-\u06FF]$/;

interface DetailRule {
  isValid: (text: string) => boolean;
  /** Key of the text that says what is wanted. */
  error: string;
}

const rules: Partial<Record<ProfileCategoryContentTypeEnum, DetailRule>> = {
  [TEXT]: { isValid: (text) => NAME.test(text), error: 'profile.error.name' },
  [EMAIL]: {
    isValid: (email) => getCustomerEmailValidationSchema().isValidSync({ email }),
    error: 'profile.error.email',
  },
};

export function checkDetail(type: ProfileCategoryContentTypeEnum, text: string) {
  const rule = rules[type];
  const isValid = text !== '' && (rule?.isValid(text) ?? true);
  return { isValid, error: text && !isValid ? rule?.error : undefined };
}
