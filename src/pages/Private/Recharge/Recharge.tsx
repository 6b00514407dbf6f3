/*
 * Lets the user choose a number and then either an amount or a voucher code, depending on the
 * recharge type. What is chosen lives in the recharge object from the caller; this page keeps only
 * whether the contact picker is open. Typed text goes both to that object and to the contact
 * search, and the button opens up once the text, the contact and the amount or code agree.
 * Submitting is left to the recharge object, with the loading state shown around it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  getCurrentAndRemainingAccounts,
  getRechargeSearchValueFromContact,
  useFeedbackOperations,
  useAccountSession,
  type Recharge as RechargeLogic,
} from 'tavro_library';
import { ContactsAutoComplete } from '../../../components/UI/ContactsAutoComplete/ContactsAutoComplete';
import {
  isInputValid,
  isSearchValueFromAccount,
} from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import { useContactLists } from '../../../components/UI/ContactsAutoComplete/useContactLists';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SAUDI_CODE } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { RechargeTypeEnum, useBackButton, type RechargeType } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { DoviCodeInput } from './DoviCodeInput';
import { RechargeAmountInput } from './RechargeAmountInput';
import { RechargeAmountList } from './RechargeAmountList';
import { RechargePageShimmer } from './RechargePageShimmer';

/**
 * Keys of texts, not the texts themselves; they are translated when the page is drawn.
 */
const byAmount = {
  title: 'topUp.recharge.title',
  subtitle: 'payment-finish.recharge.subTitle',
  button: 'recharge.button.proceed',
};
/**
 * Being a full Record, this makes the type check fail when a recharge type is added without texts.
 */
const texts: Record<RechargeType, typeof byAmount> = {
  [RechargeTypeEnum.DEFAULT]: byAmount,
  [RechargeTypeEnum.MANAGE]: byAmount,
  [RechargeTypeEnum.DOVI_CARD]: {
    title: 'recharge.title.doviRecharge',
    subtitle: 'topUp.recharge.dovi.subtitle',
    button: 'recharge.button.proceedDoviRecharge',
  },
};

interface RechargeProps {
  recharge: RechargeLogic;
  rechargeType: RechargeType;
  /** Leaves the page. */
  customBack: () => void;
  /** The user came back to enter another number: an empty field stays empty. */
  wasOtherRedirect: boolean;
}

/** Whom to recharge, and with what. */
export function Recharge({ recharge, rechargeType, customBack, wasOtherRedirect }: RechargeProps) {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { session, accountDataList } = useAccountSession();
  const { currentAccount } = getCurrentAndRemainingAccounts(accountDataList, session);
  // Only the filtered list is drawn, and it changes through searchFor, not through the search text
  // of the recharge object.
  const { contacts, searchFor } = useContactLists(t);
  // Kept here and not in the picker, because going back depends on it.
  const [isPickerOpen, setPickerOpen] = useState(false);
  const { areOffersLoading, searchValue, variableAmount } = recharge;
  const selectedContact = toPhoneContact(recharge.selectedContact);
  const isByVoucher = rechargeType === RechargeTypeEnum.DOVI_CARD;
  const { title, subtitle, button } = texts[rechargeType];

  // Going back takes two steps while the picker is open: the first closes it, the second leaves
  // the page. The title's back button and useBackButton share this function so that both act
  // alike.
  const goBack = () => {
    if (isPickerOpen) setPickerOpen(false);
    else customBack();
  };
  useBackButton(goBack);

  // Without a current account the text can't be compared with one, so this is false.
  const isSearchFromAccount =
    currentAccount !== undefined && isSearchValueFromAccount(searchValue, currentAccount, t);
  // The text in the field must still stand for what was chosen: the user's own account or the
  // selected contact. Choosing a contact and then editing a digit makes the two differ, which
  // disables the button although the old contact is still selected.
  const isNumberTaken =
    isSearchFromAccount || searchValue === getRechargeSearchValueFromContact(selectedContact, t);
  // The first three conditions hold for both ways to recharge. After them a voucher needs a code,
  // while an amount blocks only when it was typed, has an id and is invalid; an empty amount field
  // therefore doesn't disable the button.
  const isButtonDisabled =
    !searchValue ||
    !selectedContact?.isTavro ||
    !isNumberTaken ||
    (isByVoucher
      ? !recharge.doviVoucherCode
      : Boolean(variableAmount.value && variableAmount.id && variableAmount.invalid));

  const submit = async () => {
    showLoading();
    await recharge.onSubmit();
    hideLoading();
  };

  // Used in two places: above the shimmer while the offers load, and at the top of the scrolled
  // content. Sharing one element keeps the title and the way back the same in both.
  const pageHeader = (
    <AccountPageTitle title={t(title)} subtitle={t(subtitle)} customBack={goBack} />
  );

  // Handled taps persist, so pressing a contact or an amount works at the first touch even with
  // the keyboard open. The button stands outside the scrolled part and stays in view. A typed
  // amount wins over one from the list: as long as it has a value, the list is told that nothing
  // is selected.
  return (
    <SafeArea insets={['left', 'right', 'bottom']}>
      {/* Nobody has to wait for the offers to leave. */}
      {areOffersLoading && pageHeader}
      <RechargePageShimmer isLoading={areOffersLoading}>
        <KeyboardAvoidingView>
          <RefreshableScroll
            onRefresh={() => recharge.onReload(isByVoucher)}
            componentToInject={
              <ScrollView
                keyboardShouldPersistTaps="handled"
                showsVerticalScrollIndicator={false}
                contentContainerStyle={styles.scrolled}
              />
            }
          >
            <View>
              {pageHeader}
              <View style={styles.picker}>
                <ContactsAutoComplete
                  contacts={contacts.filtered}
                  searchValue={searchValue}
                  selectedContact={selectedContact}
                  onContactSelection={(contact) =>
                    void recharge.onSelectContact(contact, wasOtherRedirect)
                  }
                  onSearchValueChange={(text) => {
                    // Both calls are needed: this one updates the text that is shown and compared
                    // with the contact, the next one narrows the list. With only one of them the
                    // list and the field would drift apart.
                    recharge.handleSearchValue(text);
                    searchFor(text);
                  }}
                  isContactLoading={recharge.submitButtonDisabled}
                  inputStatus={isInputValid({
                    selectedContact,
                    isLoading: areOffersLoading,
                    t,
                    searchValue,
                    isSearchFromAccount,
                  })}
                  isAutoCompleteOpen={isPickerOpen}
                  setAutoCompleteOpen={setPickerOpen}
                  isSearchValueFromAccount={isSearchFromAccount}
                  canContactBeFromAccount={currentAccount !== undefined}
                  indicative={SAUDI_CODE}
                  wasOtherRedirect={wasOtherRedirect}
                />
              </View>
            </View>
            {isByVoucher ? (
              <DoviCodeInput
                value={recharge.doviVoucherCode}
                handleValueChange={recharge.handleVoucherCodeChange}
                isValidDoviCode
              />
            ) : (
              <>
                <RechargeAmountList
                  values={recharge.fixedAmountsList}
                  onPressValue={recharge.handleSelectFixedAmount}
                  selectedAmount={variableAmount.value ? undefined : recharge.selectedFixedAmount}
                />
                {variableAmount.id ? (
                  <RechargeAmountInput
                    amount={variableAmount}
                    setAmount={recharge.handleVariableAmountChange}
                    amountIndicator={t('currency.SAR')}
                    resetAmount={() => recharge.handleResetRecharge()}
                  />
                ) : null}
              </>
            )}
          </RefreshableScroll>
          <Button title={t(button)} disabled={isButtonDisabled} onPress={() => void submit()} />
        </KeyboardAvoidingView>
      </RechargePageShimmer>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  scrolled: { gap: scale(20), paddingBottom: scale(20) },
  picker: { minHeight: scale(55), marginTop: scale(10), marginHorizontal: scale(20) },
});
