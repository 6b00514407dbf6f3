/*
 * Shows the purchase approval in the second checkout's modal. The hook and the modal are handed
 * the same onClose, so the caller alone decides when it goes. Loading is left to the modal, with
 * no placeholder for a waiting approval.
 */
import { NafathApproval } from '../../../components/NafathApproval/NafathApproval';
import { usePurchaseApproval } from '../../../components/NafathApproval/usePurchaseApproval';
import { ModalV2 } from '../../../components/UI-V2/Modal/Modal';
import { useTranslation } from '../../../texts';

/** Asks for the approval of a purchase as soon as it is drawn. */
export function NafathModalV2({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { approval, isLoading, onContinue } = usePurchaseApproval(onClose);
  return (
    <ModalV2
      title={t('checkout.v2.steps.iamAuthentication.modal.title')}
      isLoading={isLoading}
      onClose={onClose}
    >
      <NafathApproval approval={approval} generation="second" onContinue={onContinue} />
    </ModalV2>
  );
}
