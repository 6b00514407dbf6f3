import { ProfileCategoryContentTypeEnum } from 'tavro_library';
import { string } from 'yup';

const { TEXT, EMAIL } = ProfileCategoryContentTypeEnum;

/** One or two words of 3 to 20 characters in all, with a letter at either end. */
const NAME = /^(?!.*\s.*\s)[a-zA-Z\u0600-\u06FF][\w\u0600-\u06FF\s-]{1,18}[a-zA-Z\u0600-\u06FF]$/;

const email = string().email().required();

interface DetailRule {
  isValid: (text: string) => boolean;
  /** Key of the text that says what is wanted. */
  error: string;
}

const rules: Partial<Record<ProfileCategoryContentTypeEnum, DetailRule>> = {
  [TEXT]: { isValid: (text) => NAME.test(text), error: 'profile.error.name' },
  [EMAIL]: { isValid: (text) => email.isValidSync(text), error: 'profile.error.email' },
};

export function checkDetail(type: ProfileCategoryContentTypeEnum, text: string) {
  const rule = rules[type];
  const isValid = text !== '' && (rule?.isValid(text) ?? true);
  return { isValid, error: text && !isValid ? rule?.error : undefined };
}
