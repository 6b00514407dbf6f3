/*
 * Shows the contact field, its rows in each look and the contact cards in Storybook. `Default` and
 * `Checking` run `NumberPicker`, which joins the hook's live state to the field, so typing and
 * picking have an effect. `Contacts` and `Cards` bring their own `render` and draw fixed contacts
 * instead.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ContactItem } from './ContactItem';
import { ContactsAutoComplete } from './ContactsAutoComplete';
import { ContactsCardList } from './ContactsCardList';
import { useDeviceContactsLogic } from './useDeviceContactsLogic';

function NumberPicker({ isContactLoading = false }: { isContactLoading?: boolean }) {
  const { t } = useTranslation();
  // These two are taken out because the field wants them in another form: the filtered list alone,
  // and the handler as `onContactSelection`. The rest fits by name and is spread.
  const { contacts, handleContactSelection, ...picker } = useDeviceContactsLogic({ translator: t });
  return (
    <View style={styles.column}>
      <ContactsAutoComplete
        {...picker}
        contacts={contacts.filtered}
        onContactSelection={handleContactSelection}
        isContactLoading={isContactLoading}
        isSearchValueFromAccount={false}
        indicative="966"
      />
    </View>
  );
}

/**
 * The base of the fixed contacts; flags are spread over it to reach each variant.
 */
const noura = { id: '1', alias: 'Noura Al Harbi', msisdn: '966500000001', isAccount: false };

const meta = {
  title: 'ContactsAutoComplete',
  component: NumberPicker,
} satisfies Meta<typeof NumberPicker>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Checking: Story = { args: { isContactLoading: true } };
export const Contacts: Story = {
  render: () => (
    <View style={styles.column}>
      <ContactItem contact={noura} />
      <ContactItem contact={{ ...noura, isRecent: true, isFavourite: true }} />
      <ContactItem contact={{ ...noura, isTavro: true }} />
      <ContactItem contact={noura} isSelected />
      <ContactItem contact={{ ...noura, isTavro: true }} isSelected />
      <ContactItem contact={{ id: 'account', isAccount: true }} />
    </View>
  ),
};

/**
 * The second contact gets an id of its own, so the two copies stay distinct in the list.
 */
export const Cards: Story = {
  render: () => (
    <ContactsCardList
      contacts={[noura, { ...noura, id: '2', isTavro: true }]}
      onPressContact={() => {}}
    />
  ),
};

const styles = StyleSheet.create({ column: { gap: scale(12), width: scale(335) } });
