/*
 * Shows the failure overlay inside `ModalStory`, whose `close` is what the overlay gets as its
 * `onClose`.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { BasketMessagesErrorCodeEnum } from 'tavro_library';
import { ModalStory } from '../../../../components/UI-V2/Modal/ModalStory';
import { BasketErrorOverlay } from './BasketErrorOverlay';

/**
 * `unknown` has no entry among the error texts, so the default story shows the general one.
 */
const meta = {
  title: 'BasketErrorOverlay',
  component: BasketErrorOverlay,
  args: { basketErrorHandling: { hasError: 'unknown', handleReset: () => {} }, onClose: () => {} },
  render: (args) => (
    <ModalStory onClose={args.onClose}>
      {({ close }) => <BasketErrorOverlay {...args} onClose={close} />}
    </ModalStory>
  ),
} satisfies Meta<typeof BasketErrorOverlay>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * This code has a text of its own, which replaces the general one.
 */
export const WithReason: Story = {
  args: {
    basketErrorHandling: {
      hasError: BasketMessagesErrorCodeEnum.PURCHASE_NOT_ALLOWED_ERROR_024,
      handleReset: () => {},
    },
  },
};
