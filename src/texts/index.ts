export { useTranslation } from 'react-i18next';
export { changeLanguage, loadTexts, translations } from './translations';
