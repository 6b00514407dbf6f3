import { useState } from 'react';
import {
  getTOOEligibilityConfirmedSchema,
  isValidMobileNumber,
  TOO_INITIAL_VALUES,
} from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { TransferForm } from './TransferForm';
import { TransferPhoneNumber } from './TransferPhoneNumber';

/** Asks for another number of who gives the line away. */
export function EligibilityConfirmed({
  selectedNumber,
  onSubmitForm,
}: {
  /** The line. */
  selectedNumber: string;
  /** Gets the number with its calling code. */
  onSubmitForm: (alternateNumber: string) => void;
}) {
  const { t } = useTranslation();
  const [{ phoneNumber, phoneNumberIndicative }, setNumber] =
    useState<Pick<typeof TOO_INITIAL_VALUES, 'phoneNumber' | 'phoneNumberIndicative'>>(
      TOO_INITIAL_VALUES,
    );
  const alternateNumber = phoneNumberIndicative + phoneNumber;
  const isSameLine = alternateNumber === selectedNumber;
  const isComplete = getTOOEligibilityConfirmedSchema().isValidSync({
    phoneNumber,
    phoneNumberIndicative,
  });
  return (
    <TransferForm
      subtitle={t('manage.account.too.alternativeNumber.subtitle')}
      isValid={isComplete && !isSameLine && isValidMobileNumber(alternateNumber, true)}
      onContinue={() => onSubmitForm(alternateNumber)}
    >
      <TransferPhoneNumber
        label={t('manage.account.too.enterInfo.fields.alternativeNumber')}
        value={{ phoneNumber, phoneNumberIndicative }}
        onChange={setNumber}
        refusal={isSameLine ? t('manage.account.contactNumber.error.sameLine') : undefined}
      />
      <Typography type={TypographyType.P2} align="left">
        {t('manage.account.too.alternativeNumber.tooltip')}
      </Typography>
    </TransferForm>
  );
}
