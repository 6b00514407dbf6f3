import { useState } from 'react';
import type { useManageAccountLogic } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { UsersCarousel } from '../../../components/UsersCarousel/UsersCarousel';
import { PickerModal } from './PickerModal';

interface AdminSelectorProps {
  request: NonNullable<ReturnType<typeof useManageAccountLogic>['requestChangeUserRoles']>;
  position: number;
}

/** Asks who looks after the account once its only admin has left. */
export function AdminSelector({ request, position }: AdminSelectorProps) {
  const { description, eligibleNumbers, onSelectSubscription, onCancel } = request;
  const [chosenMsisdn, setChosenMsisdn] = useState<string>();
  const chosen = eligibleNumbers.find(({ msisdn }) => msisdn === chosenMsisdn);
  return (
    <PickerModal
      request={request}
      position={position}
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
        handleCardPress={setChosenMsisdn}
      />
    </PickerModal>
  );
}
