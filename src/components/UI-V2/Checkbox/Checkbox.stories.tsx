/*
 * Shows the checkbox in Storybook as empty, checked and disabled, through a wrapper that holds the
 * state so that a press changes what is drawn.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Checkbox } from './Checkbox';

function WithState({ isChecked, ...checkbox }: ComponentProps<typeof Checkbox>) {
  // The isChecked arg only seeds this state, so a later change of the arg leaves the mark as it
  // was.
  const [isOn, setIsOn] = useState(isChecked);
  return <Checkbox {...checkbox} isChecked={isOn} onChange={setIsOn} />;
}

const meta = {
  title: 'Checkbox',
  component: Checkbox,
  args: { label: 'I have read the terms', isChecked: false, onChange: () => {} },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof Checkbox>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Empty: Story = {};
export const Checked: Story = { args: { isChecked: true } };
export const Disabled: Story = { args: { isChecked: true, disabled: true } };
