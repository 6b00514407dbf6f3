import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { getRechargeSearchValueFromContact } from 'tavro_library';
import { CrossIcon, SearchIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { Metrics, scale, useTheme } from '../../../theme';
import { ThemeContext } from '../../../theme/ThemeContext';
import { darkThemeV1 } from '../../../theme/themes';
import { AutoComplete } from '../Controls/AutoComplete/AutoComplete';
import { OpenAutoComplete } from '../Controls/AutoComplete/OpenAutoComplete';
import { Input } from '../Controls/Input/Input';
import { InputIcon } from '../Controls/Input/InputIcon';
import { type InputStatus } from '../Controls/Input/inputLook';
import { ContactsDropdown } from './ContactsDropdown';
import { addIndicative, drawSearchValue, type PhoneContact } from './phoneContacts';

interface ContactsAutoCompleteProps {
  /** What the open list shows. */
  contacts: PhoneContact[];
  /** Called with nothing when the field was cleared, or asks for the owner's own number. */
  onContactSelection: (contact?: PhoneContact) => void;
  /** The number is being checked. */
  isContactLoading: boolean;
  onSearchValueChange: (text: string) => void;
  searchValue: string;
  selectedContact: PhoneContact | undefined;
  inputStatus: InputStatus;
  isAutoCompleteOpen: boolean;
  setAutoCompleteOpen: (isOpen: boolean) => void;
  /** The text is how the owner's own entry is shown. */
  isSearchValueFromAccount: boolean;
  /** The owner has a number to fall back to. */
  canContactBeFromAccount?: boolean;
  /** The calling code that chosen numbers get. */
  indicative?: string | undefined;
  /** The user came back to enter another number: an empty field stays empty. */
  wasOtherRedirect?: boolean | undefined;
}

/** A field for a mobile number, to be typed or picked from the phone's contacts. */
export function ContactsAutoComplete({
  contacts,
  onContactSelection,
  isContactLoading,
  onSearchValueChange,
  searchValue,
  selectedContact,
  inputStatus,
  isAutoCompleteOpen,
  setAutoCompleteOpen,
  isSearchValueFromAccount,
  canContactBeFromAccount = true,
  indicative,
  wasOtherRedirect = false,
}: ContactsAutoCompleteProps) {
  const { t } = useTranslation();
  const themed = useTheme();
  const { fontScale } = useWindowDimensions();
  // The closed field is being typed in; opening and closing the list moves the focus about, so the
  // focus itself doesn't tell.
  const [isTyping, setIsTyping] = useState(false);
  const [opening, setOpening] = useState({ fromText: false, isShown: false });

  const { background } = themed.theme.recharge.contactList;

  const select = (contact: PhoneContact) =>
    onContactSelection(indicative ? addIndicative(contact, indicative) : contact);

  const clear = () => {
    onContactSelection();
    onSearchValueChange('');
  };

  const open = (fromText: boolean) => {
    if (isAutoCompleteOpen || isContactLoading) return;
    setIsTyping(false);
    setOpening({ fromText, isShown: false });
    setAutoCompleteOpen(true);
  };
  const close = () => setAutoCompleteOpen(false);

  /** Takes what was left in the field as a typed number. */
  const settle = useEffectEvent(() => {
    if (isAutoCompleteOpen || isTyping) return;
    if (!searchValue) {
      if (canContactBeFromAccount && !wasOtherRedirect) onContactSelection();
      return;
    }
    const isSettled = selectedContact
      ? isSearchValueFromAccount ||
        searchValue === getRechargeSearchValueFromContact(selectedContact, t)
      : isContactLoading;
    if (!isSettled) select({ id: searchValue, msisdn: searchValue, isAccount: false });
  });
  useEffect(
    () => settle(),
    [
      isAutoCompleteOpen,
      isTyping,
      searchValue,
      isSearchValueFromAccount,
      selectedContact,
      canContactBeFromAccount,
      isContactLoading,
      wasOtherRedirect,
    ],
  );

  // Cleared, the field would take the owner's number at once again.
  const isClearable = !isSearchValueFromAccount || !canContactBeFromAccount || wasOtherRedirect;

  const getEndElement = (isOpen: boolean) => {
    if (isContactLoading)
      return (
        <ActivityIndicator
          size="small"
          color={themed.theme.text.yellow}
          aria-label={t('accessibility.loading')}
          style={styles.spinner}
        />
      );
    return searchValue && (isOpen || isClearable) ? (
      <InputIcon source={CrossIcon} accessibilityLabel={t('accessibility.clear')} onPress={clear} />
    ) : null;
  };

  const drawField = (isOpen: boolean) => (
    <Input
      name="contactSearch"
      accessibilityLabel={t('topUp.recharge.input.label')}
      label={isOpen ? undefined : t('topUp.recharge.input.label')}
      placeholder={t('topUp.recharge.input.placeholder')}
      value={drawSearchValue(searchValue, selectedContact, t, fontScale)}
      onChange={({ value }) => {
        if (!isOpen) setIsTyping(true);
        onSearchValueChange(value);
      }}
      onTouchEvent={() => setIsTyping(false)}
      onPress={() => open(true)}
      onSubmitEditing={close}
      inputStatus={inputStatus}
      focusedInput={isOpen && opening.fromText && opening.isShown}
      leftElement={<InputIcon source={SearchIcon} />}
      rightElement={getEndElement(isOpen)}
    />
  );

  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={[styles.closed, isAutoCompleteOpen && styles.below]}
        onPress={() => open(false)}
      >
        <AutoComplete isOpen={false} noBorder inputElement={drawField(false)} />
      </Pressable>
      <OpenAutoComplete
        isOpen={isAutoCompleteOpen}
        top={Metrics.screen.height / 4}
        label={t('topUp.recharge.input.label')}
        onClose={close}
        onShown={() => setOpening({ ...opening, isShown: true })}
      >
        {/* The list's ground is dark in both modes. */}
        <ThemeContext value={{ ...themed, theme: darkThemeV1.theme }}>
          <AutoComplete
            isOpen
            noBorder
            backgroundColor={background}
            inputElement={drawField(true)}
            renderElement={
              <ContactsDropdown
                backgroundColor={background}
                contacts={contacts}
                selectedContact={selectedContact}
                onClose={close}
                onContactSelection={select}
              />
            }
          />
        </ThemeContext>
      </OpenAutoComplete>
    </>
  );
}

const styles = StyleSheet.create({
  closed: { width: '100%' },
  // Keeps its place, and gets the focus back.
  below: { opacity: 0 },
  spinner: { marginHorizontal: scale(15) },
});
