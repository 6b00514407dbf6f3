/*
 * Shows the pill in Storybook as available, used, unlimited and empty, each story laying its own
 * args over the shared ones.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { TypePillEnum } from 'tavro_library';
import { VoiceIcon, WifiIcon } from '../../../../assets';
import { Pill } from './Pill';

const meta = {
  title: 'Pill',
  component: Pill,
  args: {
    data: { amount: 35.4, maxValue: 50, unit: 'GB' },
    variant: TypePillEnum.available,
    icon: WifiIcon,
    bottomLabel: 'data',
  },
} satisfies Meta<typeof Pill>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Available: Story = {};
/**
 * The story's `data` replaces the shared object as a whole, so limit and unit are repeated; 14.6
 * is what 35.4 left of 50 leaves as used.
 */
export const Used: Story = {
  args: { variant: TypePillEnum.used, data: { amount: 14.6, maxValue: 50, unit: 'GB' } },
};
export const Unlimited: Story = {
  args: {
    icon: VoiceIcon,
    bottomLabel: 'voice',
    data: { amount: 0, maxValue: 'unlimited', unit: 'minutes' },
  },
};
export const Empty: Story = { args: { isEmpty: true, data: { amount: 0, maxValue: 0 } } };
