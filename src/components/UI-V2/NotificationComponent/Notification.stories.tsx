/*
 * Shows the notice in the catalogue, singly with different texts or a button, and as a column with
 * one notice for each state. The single stories merge their args over the shared ones in meta,
 * while the column draws its notices itself and takes no args. The decorator puts the same padded
 * column around both kinds.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';
import { action } from 'storybook/actions';
import { scale } from '../../../theme';
import { Notification, NotificationStateTypes } from './Notification';

const onClose = action('Notification Closed');

/**
 * isOpen has to be set in the args, because the component defaults to false and would draw
 * nothing.
 */
const meta = {
  title: 'Notification',
  component: Notification,
  tags: ['components'],
  argTypes: {
    title: { control: 'text', description: 'Title of the notification' },
    description: { control: 'text', description: 'Description of the notification' },
    actionButton: {
      title: { control: 'text', description: 'Action button title' },
      onPress: { action: 'onActionPress', description: 'Callback for action button press' },
    },
    onClose: { action: 'onClose', description: 'Callback when the notification is closed' },
  },
  args: {
    title: 'Sample Notification Title',
    description: 'This is a sample description for the notification.',
    isOpen: true,
    onClose,
  },
  decorators: [
    (Story) => (
      <View style={styles.column}>
        <Story />
      </View>
    ),
  ],
} satisfies Meta<typeof Notification>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {
  args: { title: 'Default Notification', description: 'This is a default notification' },
};

export const WithActionButton: Story = {
  args: {
    title: 'Notification with Action Button',
    description: 'This notification has an action button.',
    actionButton: { title: 'Confirm', onPress: action('onActionPress') },
  },
};

export const CustomNotification: Story = {
  args: {
    title: 'Custom Notification',
    description: 'This is a notification with custom content.',
  },
};

/**
 * The first entry of a pair is the name for the title, the second the state that picks picture and
 * tint.
 */
const states = [
  ['Error', NotificationStateTypes.ERROR],
  ['Success', NotificationStateTypes.SUCCESS],
  ['Warning', NotificationStateTypes.WARNING],
  ['Info', NotificationStateTypes.INFO],
] as const;

export const AllStates: Story = {
  // The article follows the capital first letter of the name: "Error" gives "This is an error
  // notification.", "Success" gives "This is a success notification."
  render: () => (
    <>
      {states.map(([name, state]) => (
        <Notification
          key={state}
          isOpen
          title={`${name} Notification`}
          description={`This is ${/^[EI]/.test(name) ? 'an' : 'a'} ${state} notification.`}
          notificationState={state}
          onClose={onClose}
        />
      ))}
    </>
  ),
};

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: scale(16), padding: scale(16) },
});
