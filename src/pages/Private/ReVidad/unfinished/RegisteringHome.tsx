import { SSOStatusEnum, useFeedbackOperations, useRefreshToken } from 'tavro_library';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { UserAccountHeader } from '../../../../components/UserAccountHeader/UserAccountHeader';
import { useTranslation } from '../../../../texts';
import { HomeFrame } from '../frame/HomeFrame';
import { ReVidadPageShimmer } from '../frame/ReVidadPageShimmer';

/** The home of those whose account is not ready yet. */
export function RegisteringHome({ userSSOStatus }: { userSSOStatus?: SSOStatusEnum | undefined }) {
  const { t } = useTranslation();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { refreshToken } = useRefreshToken({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  return (
    <HomeFrame
      header={<UserAccountHeader isParentLoading={isLoading} disableWalletAndActions />}
      onRefresh={refreshToken}
      isLoading={isLoading}
    >
      <ReVidadPageShimmer isLoading displayChildrenWithLoading>
        <ErrorSection message={t(resolveErrorLabel(userSSOStatus))} onReload={refreshToken} />
      </ReVidadPageShimmer>
    </HomeFrame>
  );
}

const labels: Partial<Record<SSOStatusEnum, string>> = {
  [SSOStatusEnum.IN_REGISTRATION]: 'reVidadPage.registering.message',
  [SSOStatusEnum.IN_TRANSFER]: 'reVidadPage.transferring.message',
};

const resolveErrorLabel = (status?: SSOStatusEnum) =>
  (status && labels[status]) ?? 'reVidadPage.userStatus.default.message';
