export { useTranslation } from 'react-i18next';
export { changeLanguage, hasOnlyBuiltInTexts, reloadTexts } from './translations';
