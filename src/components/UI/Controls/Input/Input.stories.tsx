/*
 * Shows the text field in Storybook in several looks and states. The field keeps no text of its
 * own, so a small wrapper stores each change and passes it back; without it, typed text would not
 * stay. The wrapper also offers a clear button as long as there is text.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { CrossIcon } from '../../../../assets';
import { scale } from '../../../../theme';
import { Input } from './Input';
import { InputIcon } from './InputIcon';
import { InputStatus, InputVariants } from './inputLook';

function Typed(props: ComponentProps<typeof Input>) {
  // Read from the story's args on the first render only, so typing is not overwritten by them
  // later.
  const [value, setValue] = useState(props.value);
  const clear = () => setValue('');
  return (
    <Input
      {...props}
      value={value}
      onChange={(change) => setValue(change.value)}
      rightElement={
        value ? <InputIcon source={CrossIcon} accessibilityLabel="Clear" onPress={clear} /> : null
      }
    />
  );
}

const meta = {
  title: 'Input',
  component: Input,
  args: { label: 'Promo code', placeholder: 'Promo code', value: '', name: 'code' },
  render: (args) => (
    <View style={{ width: scale(335) }}>
      <Typed {...args} />
    </View>
  ),
} satisfies Meta<typeof Input>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * With an empty value the label stays hidden and only the placeholder shows.
 */
export const Default: Story = {};
export const Filled: Story = { args: { value: 'SUMMER25' } };
/**
 * The message needs both the invalid status and a text; either alone draws no error line.
 */
export const Invalid: Story = {
  args: {
    value: 'WINTER99',
    inputStatus: InputStatus.Invalid,
    errorMessage: 'This code has expired',
  },
};
export const Underlined: Story = { args: { variant: InputVariants.REGULAR } };
export const SeveralLines: Story = { args: { numberOfLines: 3 } };
export const Disabled: Story = { args: { value: 'SUMMER25', disabled: true } };
