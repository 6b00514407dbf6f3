import { useSessionOperations } from 'tavro_library';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { UserAccountHeader } from '../../../../components/UserAccountHeader/UserAccountHeader';
import { useTranslation } from '../../../../texts';
import { HomeFrame } from '../frame/HomeFrame';
import { ReVidadPageShimmer } from '../frame/ReVidadPageShimmer';

/** The home of guests, who have no account yet. */
export function ReVidadGuestHome() {
  const { t } = useTranslation();
  const { refreshSessionSubscriptions } = useSessionOperations();
  return (
    <HomeFrame header={<UserAccountHeader />}>
      <ReVidadPageShimmer isLoading displayChildrenWithLoading>
        <ErrorSection
          message={t('guestuser.message')}
          onReload={() => void refreshSessionSubscriptions()}
        />
      </ReVidadPageShimmer>
    </HomeFrame>
  );
}
