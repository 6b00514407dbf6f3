/*
 * Shows the switch in Storybook. A small wrapper keeps the value in state and feeds it back, so
 * that a press turns the switch.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Switch, SwitchVariantsEnum } from './Switch';

function Switched(props: ComponentProps<typeof Switch>) {
  // The arg is the starting value only; presses replace it from then on.
  const [value, setValue] = useState(props.value);
  return <Switch {...props} value={value} onChange={setValue} />;
}

const meta = {
  title: 'Switch',
  component: Switch,
  args: { value: true, descriptionLabel: 'Renew by itself' },
  argTypes: { variant: { control: 'select', options: Object.values(SwitchVariantsEnum) } },
  render: (args) => <Switched {...args} />,
} satisfies Meta<typeof Switch>;

export default meta;

type Story = StoryObj<typeof meta>;

export const On: Story = {};
export const Off: Story = { args: { value: false } };
/**
 * Inherits the value true from the shared args and changes the variant alone.
 */
export const Secondary: Story = { args: { variant: SwitchVariantsEnum.SECONDARY } };
