/*
 * Lets the user choose who gets the gift, from the contacts or by typing a number. The chosen
 * contact and the typed text live in the gift shared through useGift, so the next step finds them
 * there, while this page itself keeps only whether the list is open. Typing feeds both the gift
 * and the contact lists, and a choice goes to gift.onSelectContact. The status worked out from
 * these decides whether the button leads on.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCurrentAndRemainingAccounts, useAccountSession } from 'tavro_library';
import { ContactsAutoComplete } from '../../../components/UI/ContactsAutoComplete/ContactsAutoComplete';
import {
  isInputValid,
  isSearchValueFromAccount,
} from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import { useContactLists } from '../../../components/UI/ContactsAutoComplete/useContactLists';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { SAUDI_CODE } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { ShopStackScreensEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { useGift } from './GiftJourney';
import { GiftStep } from './GiftStep';
import { ProductGift } from './ProductGift';

/** Who gets the gift. */
export function Gift() {
  const { t } = useTranslation();
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const { session, accountDataList } = useAccountSession();
  const { currentAccount } = getCurrentAndRemainingAccounts(accountDataList, session);
  const { contacts, searchFor } = useContactLists(t);
  const [isOpen, setIsOpen] = useState(false);
  const gift = useGift();
  const { searchValue, isContactLoading } = gift;
  const selectedContact = toPhoneContact(gift.selectedContact);

  // Without a current account there is nothing to compare with, so the answer is false and the
  // helper isn't called.
  const isSearchFromAccount =
    currentAccount !== undefined && isSearchValueFromAccount(searchValue, currentAccount, t);
  // The user's own account is ruled out as recipient. ContactsAutoComplete below gets the same
  // false, and the two must agree, or the list and the status would follow different rules.
  const inputStatus = isInputValid({
    canContactBeFromAccount: false,
    selectedContact,
    isLoading: isContactLoading,
    t,
    searchValue,
    isSearchFromAccount,
  });
  // The open state goes to GiftStep as well as to the input, so both can change it. The button
  // needs a contact marked isTavro, its msisdn and the status Complete, all at once; a contact
  // from the list whose msisdn is empty, for instance, keeps it disabled.
  return (
    <GiftStep
      step={1}
      subtitle={t('gift.product.subtitle')}
      contactList={{ isOpen, handleAction: setIsOpen }}
      button={{
        title: t('gift.product.button.proceedCustomization'),
        disabled:
          !selectedContact?.isTavro ||
          !selectedContact.msisdn ||
          // Another number is being typed.
          inputStatus !== InputStatus.Complete,
        // Takes no parameters along, because the next step reads the recipient from useGift.
        onPress: () => navigate(ShopStackScreensEnum.GIFT_PACKAGE_SELECTOR),
      }}
    >
      <ProductGift productGift={gift.productGift} />
      <View style={styles.recipient}>
        <ContactsAutoComplete
          contacts={contacts.filtered}
          searchValue={searchValue}
          selectedContact={selectedContact}
          onContactSelection={(contact) => void gift.onSelectContact(contact)}
          onSearchValueChange={(text) => {
            // Both calls need the text: the gift hands it back as searchValue, and searchFor uses
            // it for the contact lists.
            gift.handleSearchValue(text);
            searchFor(text);
          }}
          isContactLoading={isContactLoading}
          inputStatus={inputStatus}
          isAutoCompleteOpen={isOpen}
          setAutoCompleteOpen={setIsOpen}
          isSearchValueFromAccount={isSearchFromAccount}
          canContactBeFromAccount={false}
          indicative={SAUDI_CODE}
        />
      </View>
    </GiftStep>
  );
}

const styles = StyleSheet.create({ recipient: { minHeight: scale(55) } });
