import { useFeedbackOperations, useRefreshToken } from 'tavro_library';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useToast } from '../../../../components/UI-V2/Toast/useToast';
import { UserAccountHeader } from '../../../../components/UserAccountHeader/UserAccountHeader';
import { useTranslation } from '../../../../texts';
import { HomeFrame } from '../frame/HomeFrame';
import { ReVidadPageShimmer } from '../frame/ReVidadPageShimmer';

interface UnfinishedHomeProps {
  /** Why there is nothing to see. */
  message: string;
  /** Shows no balance, and leaves only the way out of the account. */
  disableWalletAndActions?: boolean;
}

/** Says why there are no plans yet. Only a new token tells that this has changed, so refreshing asks for one. */
export function UnfinishedHome({ message, disableWalletAndActions }: UnfinishedHomeProps) {
  const { t } = useTranslation();
  const { showToastError } = useToast();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { refreshToken } = useRefreshToken({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onUnchanged: () => showToastError({ type: 'warning', description: t('session.unchanged') }),
  });
  return (
    <HomeFrame
      header={
        <UserAccountHeader
          isParentLoading={isLoading}
          disableWalletAndActions={disableWalletAndActions}
        />
      }
      onRefresh={refreshToken}
      isLoading={isLoading}
    >
      <ReVidadPageShimmer isLoading displayChildrenWithLoading>
        <ErrorSection message={message} onReload={refreshToken} />
      </ReVidadPageShimmer>
    </HomeFrame>
  );
}
