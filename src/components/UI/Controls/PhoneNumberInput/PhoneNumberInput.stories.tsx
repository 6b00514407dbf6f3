/*
 * Shows the phone field in Storybook inside a form that keeps the number and the open flag, since
 * the field leaves both to its parent. The args only seed the number; after that the form's state
 * rules.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { isValidMobileNumber } from 'tavro_library';
import { PhoneNumberInput } from './PhoneNumberInput';
import { joinPhoneNumber } from './phoneNumbers';

function Form(props: ComponentProps<typeof PhoneNumberInput>) {
  const [value, setValue] = useState({ number: props.phoneNumber, indicative: '' });
  const [isOpen, setIsOpen] = useState(false);
  const completePhoneNumber = joinPhoneNumber(value);
  return (
    <PhoneNumberInput
      {...props}
      phoneNumber={value.number}
      completePhoneNumber={completePhoneNumber}
      setPhoneNumber={setValue}
      isValidNumber={isValidMobileNumber(completePhoneNumber, !props.showIndicativeSelector)}
      isAutoCompleteOpen={isOpen}
      setAutoCompleteOpen={setIsOpen}
    />
  );
}

const meta = {
  title: 'PhoneNumberInput',
  component: PhoneNumberInput,
  args: {
    label: 'Mobile number',
    phoneNumber: '',
    completePhoneNumber: '',
    // Only meets the required prop: Form sets its own setter after the spread args.
    setPhoneNumber: () => {},
  },
  render: (args) => <Form {...args} />,
} satisfies Meta<typeof PhoneNumberInput>;

export default meta;

type Story = StoryObj<typeof meta>;

export const SaudiNumber: Story = { args: { forceSaudiNumber: true } };
export const AnyCountry: Story = { args: { showIndicativeSelector: true } };
/**
 * The part after 966 begins with 4, while Saudi mobile numbers begin with 5. Without
 * forceSaudiNumber the feature toggle picks the field that draws it.
 */
export const Invalid: Story = { args: { phoneNumber: '966412345678' } };
export const Locked: Story = { args: { phoneNumber: '966512345678', disabled: true } };
