export { useTranslation } from 'react-i18next';
export { inLanguage } from './inLanguage';
export { changeLanguage, hasOnlyBuiltInTexts, reloadTexts } from './translations';
