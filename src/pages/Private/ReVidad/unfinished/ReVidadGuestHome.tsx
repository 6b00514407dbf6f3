import { useTranslation } from '../../../../texts';
import { UnfinishedHome } from './UnfinishedHome';

/** The home of guests, who have no account yet. */
export const ReVidadGuestHome = () => (
  <UnfinishedHome message={useTranslation().t('guestuser.message')} />
);
