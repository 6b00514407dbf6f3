/*
 * Offers the eligible numbers as cards in a picker and confirms the one chosen. The choice is kept
 * by the caller: a pressed card goes out through onChoose and returns as chosenMsisdn.
 */
import type { useManageAccountLogic } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { UsersCarousel } from '../../../components/UsersCarousel/UsersCarousel';
import { PickerModal } from './PickerModal';

interface AdminSelectorProps {
  request: NonNullable<ReturnType<typeof useManageAccountLogic>['requestChangeUserRoles']>;
  /** Of who was chosen, maybe for a line before. */
  chosenMsisdn: string | undefined;
  onChoose: (msisdn: string) => void;
}

/** Asks who looks after the account once its only admin has left. */
export function AdminSelector({ request, chosenMsisdn, onChoose }: AdminSelectorProps) {
  const { description, eligibleNumbers, onSelectSubscription, onCancel } = request;
  // A number remembered from an earlier line may not be eligible here. find then gives undefined,
  // so no card is marked and the picker gets no onConfirm until a new choice is made.
  const chosen = eligibleNumbers.find(({ msisdn }) => msisdn === chosenMsisdn);
  return (
    <PickerModal
      request={request}
      onBack={onCancel}
      onConfirm={chosen && (() => onSelectSubscription(chosen))}
    >
      <Typography type={TypographyType.P1} align="left">
        {description}
      </Typography>
      <UsersCarousel
        biggerCard
        subscriptions={eligibleNumbers}
        selectedSubscriptionsMsisdn={chosen?.msisdn}
        handleCardPress={onChoose}
      />
    </PickerModal>
  );
}
