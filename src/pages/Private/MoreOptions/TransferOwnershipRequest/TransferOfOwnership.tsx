import { StyleSheet, View } from 'react-native';
import {
  formatPhoneNumber,
  MoreOptionActionEnum,
  type TOOFormValues,
  useFeedbackOperations,
  useTransferOfOwnership,
} from 'tavro_library';
import { NavigationHeaderTitle } from '../../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { useTranslation } from '../../../../texts';
import { MoreOptionsError } from '../MoreOptionsError';
import { useLineServiceCheckout } from '../useLineServiceCheckout';
import { EligibilityConfirmation } from './EligibilityConfirmation';
import { EligibilityConfirmed } from './EligibilityConfirmed';

interface TransferOfOwnershipProps {
  /** Back to where the transfer was explained. */
  goBack: () => void;
  /** The line. */
  selectedNumber: string;
  /** Who gets it. */
  typed: TOOFormValues;
  onType: (values: TOOFormValues) => void;
}

/** Offers a line to a new owner: who that is, and then the checkout, which sends the offer. */
export function TransferOfOwnership({
  goBack,
  selectedNumber,
  typed,
  onType,
}: TransferOfOwnershipProps) {
  const { t, i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const transfer = useTransferOfOwnership({
    formValues: typed,
    selectedNumber,
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onBasketCreateCallback: useLineServiceCheckout(selectedNumber, MoreOptionActionEnum.TOO),
  });
  const form = { ...typed, idNumberType: transfer.idType ?? '' };

  return (
    <View style={styles.view}>
      {transfer.hasError && (
        <MoreOptionsError customDescription={transfer.errorMessage} tryAgain={goBack} />
      )}
      <NavigationHeaderTitle
        sameLine
        title={t('manage.account.too.title')}
        subtitle={formatPhoneNumber(selectedNumber, false)}
        customBack={goBack}
      />
      {transfer.isEligibilityConfirmed ? (
        <EligibilityConfirmed
          selectedNumber={selectedNumber}
          onSubmitForm={(alternateNumber) =>
            transfer.onSubmitAlternativeNumber(alternateNumber, form)
          }
        />
      ) : (
        <EligibilityConfirmation
          form={form}
          onChange={(changes) => onType({ ...typed, ...changes })}
          onSubmitForm={(values) => void transfer.onSubmitForm(values)}
          idTypeLabel={transfer.idTypeLabel}
          showNationalityDropdown={transfer.shouldShowNationalityDropdown}
          nationalities={transfer.nationalities}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, width: '100%' } });
