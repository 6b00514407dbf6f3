export { useTranslation } from 'react-i18next';
export { changeLanguage, hasOnlyBuiltInTexts, loadTexts, translations } from './translations';
