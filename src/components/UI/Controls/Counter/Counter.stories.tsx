/*
 * Shows the counter in four states, inside a small wrapper that makes it respond to presses.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { Colors, scale } from '../../../../theme';
import { Counter, CounterVariants } from './Counter';

function Counted(props: ComponentProps<typeof Counter>) {
  // The counter takes its value from outside, so the wrapper has to hold it. The story's `value`
  // is only the starting count.
  const [value, setValue] = useState(props.value);
  return (
    <View style={{ padding: scale(20), backgroundColor: Colors.palette.grey.altGrey }}>
      <View style={{ width: scale(30), height: scale(110) }}>
        <Counter {...props} value={value} onChange={setValue} />
      </View>
    </View>
  );
}

const meta = {
  title: 'Counter',
  component: Counter,
  args: { value: 2, onChange: () => {} },
  // `Counted` passes its own `onChange` after the spread, which replaces the empty one in `args`.
  render: (args) => <Counted {...args} />,
} satisfies Meta<typeof Counter>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Removable: Story = { args: { value: 1, onDelete: () => {} } };
export const Outlined: Story = { args: { variant: CounterVariants.OUTLINED } };
export const ReadOnly: Story = { args: { disabled: true } };
