/*
 * Shows the shop's dropdown with nothing chosen and with an option chosen. Both stories render
 * through a wrapper that holds the choice, so picking an option changes the label as it would in
 * the app.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { dropdownOptions } from '../../../../components/catalogueSamples';
import { Dropdown } from './Dropdown';

/**
 * Dropdown does not remember a choice itself. The story's selectedOptionId is just the starting
 * value, and onSelect from the args is replaced.
 */
function WithState({ selectedOptionId, ...dropdown }: ComponentProps<typeof Dropdown>) {
  const [selected, select] = useState(selectedOptionId);
  return <Dropdown {...dropdown} selectedOptionId={selected} onSelect={select} />;
}

const meta = {
  title: 'Dropdown (shop)',
  component: Dropdown,
  args: { options: dropdownOptions, placeholder: 'Order by', onSelect: () => {} },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof Dropdown>;

export default meta;

type Story = StoryObj<typeof meta>;

export const NothingChosen: Story = {};
export const Chosen: Story = { args: { selectedOptionId: 'recent' } };
