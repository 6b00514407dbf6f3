/*
 * Shows the customer field in Storybook: empty, with a document type, validated, invalid, disabled
 * and masked as a date. A small wrapper holds the value and writes each change back, so that the
 * stories can be typed in.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { scale } from '../../../../theme';
import { InputCustomer } from './InputCustomer';

function Typed(props: ComponentProps<typeof InputCustomer>) {
  const [value, setValue] = useState(props.value);
  // The args are spread first, so the wrapper's own value and handler win over theirs.
  return <InputCustomer {...props} value={value} onChange={(change) => setValue(change.value)} />;
}

const meta = {
  title: 'InputCustomer',
  component: InputCustomer,
  args: { name: 'idNumber', label: 'ID number', placeHolder: 'ID number', value: '' },
  render: (args) => (
    <View style={{ width: scale(335) }}>
      <Typed {...args} />
    </View>
  ),
} satisfies Meta<typeof InputCustomer>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const WithDocumentType: Story = {
  args: { value: '1012345678', typeIdNumber: 'National ID' },
};
export const Validated: Story = { args: { value: '1012345678', validated: true } };
/**
 * The error is set by hand. Nothing in the story measures the text, so the wrapper goes on passing
 * the error even after ten digits are typed.
 */
export const Invalid: Story = {
  args: { value: '10', hasError: true, errorMessage: 'An ID number has ten digits' },
};
export const Disabled: Story = {
  args: { value: '1012345678', typeIdNumber: 'National ID', disabled: true },
};
/**
 * Replaces the shared name, label and placeholder but keeps the empty value. Placeholder and mask
 * format are separate strings, so a change to one has to be made in the other too.
 */
export const BirthDate: Story = {
  args: {
    name: 'birthdate',
    label: 'Date of birth',
    placeHolder: 'DD/MM/YYYY',
    keyboardType: 'number-pad',
    isMasked: true,
    maskType: 'datetime',
    maskOptions: { format: 'DD/MM/YYYY' },
  },
};
