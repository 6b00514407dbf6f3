/*
 * Shows the totals in Storybook: to read, to choose from, as payments and while loading.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { type ComponentProps, useState } from 'react';
import { HistorySummary } from './HistorySummary';

/**
 * Keeps the selection in state, since the summary is told what is selected and only reports a
 * press. It starts with the type of the first shared item.
 */
function Selectable(props: ComponentProps<typeof HistorySummary>) {
  const [selectedItem, setSelectedItem] = useState('DATA');
  return <HistorySummary {...props} selectedItem={selectedItem} onSelectItem={setSelectedItem} />;
}

const meta = {
  title: 'HistorySummary',
  component: HistorySummary,
  args: {
    items: [
      { type: 'DATA', value: 3.2, label: 'GB' },
      { type: 'VOICE', value: 124.5, label: 'min' },
      { type: 'SMS', value: 12, label: 'SMS' },
    ],
  },
} satisfies Meta<typeof HistorySummary>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Usage: Story = {};
export const ToChooseFrom: Story = { render: (args) => <Selectable {...args} /> };
/**
 * These items replace the shared list as a whole.
 */
export const Payments: Story = {
  args: {
    items: [
      { type: 'IN', value: 115, label: 'SAR' },
      { type: 'OUT', value: 89.5, label: 'SAR' },
    ],
  },
};
export const Loading: Story = { args: { isLoading: true } };
