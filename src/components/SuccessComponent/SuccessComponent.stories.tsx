/*
 * Shows the page of success for a number that was moved and for one that was removed. `isModal:
 * false` draws it in place, without the `Overlay` that the component uses by default.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ManageAccountEnum } from 'tavro_library';
import { SuccessComponent } from './SuccessComponent';

const meta = {
  title: 'SuccessComponent',
  component: SuccessComponent,
  parameters: { layout: 'fullscreen' },
  args: {
    title: 'Done!',
    subTitle: 'The number has a new home',
    description: '050 000 0001 now belongs to another account.',
    successIcon: ManageAccountEnum.MOVE_NUMBER,
    buttonLabel: 'Close',
    onClose: () => {},
    isModal: false,
  },
} satisfies Meta<typeof SuccessComponent>;

export default meta;

type Story = StoryObj<typeof meta>;

export const NumberMoved: Story = {};
/**
 * Overrides the three args that tell the outcome; the title and the button stay those of `meta`.
 */
export const NumberRemoved: Story = {
  args: {
    subTitle: 'The number has left',
    description: '050 000 0001 is no longer part of your account.',
    successIcon: ManageAccountEnum.REMOVE_NUMBER,
  },
};
