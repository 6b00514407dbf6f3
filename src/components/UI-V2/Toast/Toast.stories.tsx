/*
 * Shows Toast once for each type and once without a message. The title, the message and the two
 * logged callbacks come from meta, and the stories change only what they are about.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { Toast, ToastType } from './Toast';

/**
 * The select offers the values of ToastType, such as 'error', and its labels are keyed by those
 * same values.
 */
const meta = {
  title: 'Toast',
  component: Toast,
  tags: ['components'],
  argTypes: {
    handleAction: {
      action: 'handleAction',
      description: 'Callback function to handle pressing on the Toast',
    },
    handleClose: {
      action: 'handleClose',
      description: 'Callback function to handle pressing on the close button',
    },
    message: { control: 'text', description: 'Message to be displayed under the title' },
    title: { control: 'text', description: 'Title of the Toast' },
    type: {
      control: {
        type: 'select',
        labels: { error: 'ERROR', info: 'INFO', success: 'SUCCESS', warning: 'WARNING' },
      },
      options: Object.values(ToastType),
    },
  },
  args: {
    type: ToastType.INFO,
    title: 'Title',
    message: 'Toast message. Lorem ipsum dolor sit',
    handleAction: action('handleAction'),
    handleClose: action('handleClose'),
  },
} satisfies Meta<typeof Toast>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Inside this module the name hides the global Error.
 */
export const Error: Story = { args: { type: ToastType.ERROR } };
export const Info: Story = { args: { type: ToastType.INFO } };
export const Success: Story = { args: { type: ToastType.SUCCESS } };
export const Warning: Story = { args: { type: ToastType.WARNING } };
/**
 * Toast leaves out the lower text when there is no message, so the title stands alone.
 */
export const NoMessage: Story = { args: { message: undefined } };
