/*
 * Turns the account's status into a message for the unfinished home, with the wallet and actions
 * disabled.
 */
import { SSOStatusEnum } from 'tavro_library';
import { useTranslation } from '../../../../texts';
import { UnfinishedHome } from './UnfinishedHome';

/** The home of those whose account is not ready yet. */
export function RegisteringHome({ userSSOStatus }: { userSSOStatus?: SSOStatusEnum | undefined }) {
  const { t } = useTranslation();
  return <UnfinishedHome message={t(resolveErrorLabel(userSSOStatus))} disableWalletAndActions />;
}

const labels: Partial<Record<SSOStatusEnum, string>> = {
  [SSOStatusEnum.IN_REGISTRATION]: 'reVidadPage.registering.message',
  [SSOStatusEnum.IN_TRANSFER]: 'reVidadPage.transferring.message',
};

/**
 * A missing status and one without an entry in labels both come out undefined, and so get the
 * default message.
 */
const resolveErrorLabel = (status?: SSOStatusEnum) =>
  (status && labels[status]) ?? 'reVidadPage.userStatus.default.message';
