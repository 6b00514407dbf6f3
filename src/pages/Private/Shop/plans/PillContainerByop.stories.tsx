/*
 * Shows the two adjustable pills in Storybook, once filled and once waiting for their data.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import type { SelectedPill } from 'tavro_library';
import { PillContainerByop } from './PillContainerByop';

const pill = (value: number, maxValue: number, unit: string, price: number): SelectedPill => ({
  minValue: 10,
  maxValue,
  selected: {
    allowance: { id: `${value}`, value, unit },
    price: { currentValue: price, currency: 'SAR' },
  },
});

const meta = {
  title: 'PillContainerByop',
  component: PillContainerByop,
  args: {
    selectedPills: { data: pill(30, 60, 'GB', 60), voice: pill(100, 100, 'minutes', 15) },
    updatePill: () => true,
  },
} satisfies Meta<typeof PillContainerByop>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Chosen: Story = {};
/**
 * Without pills, both places show the shimmer.
 */
export const Loading: Story = { args: { selectedPills: {} } };
