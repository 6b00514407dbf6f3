/*
 * Shows the date fields and the date wheels in Storybook, each behind a small component that keeps
 * the date in state, because both take their date from a parent. The stories of the fields share
 * the default args and one render function, while the wheels bring their own with a modal around
 * them.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { ModalStory } from '../../UI-V2/Modal/ModalStory';
import { DatePickerInput } from './DatePickerInput';
import { DatePickerModal } from './DatePickerModal';

/**
 * The date from the args is only the starting value. The setter stands after the spread and so
 * replaces the onChangeDate of the args; otherwise typing would change nothing.
 */
function Fields({ date, ...input }: ComponentProps<typeof DatePickerInput>) {
  const [typed, setTyped] = useState(date);
  return <DatePickerInput {...input} date={typed} onChangeDate={setTyped} />;
}

const meta = {
  title: 'DatePicker',
  component: DatePickerInput,
  parameters: { layout: 'padded' },
  args: { date: '17-5-1992', onChangeDate: () => {}, isHijri: false },
  render: (args) => <Fields {...args} />,
} satisfies Meta<typeof DatePickerInput>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Typed: Story = {};
export const Accepted: Story = { args: { validated: true, disabled: true } };
export const Wrong: Story = { args: { date: '17-5-2092', hasError: true } };

function Wheels({ close }: { close: () => void }) {
  const [date, setDate] = useState('17/05/1992');
  const [isHijri, setIsHijri] = useState(false);
  return (
    <DatePickerModal
      isOpen
      title="Date of birth"
      date={date}
      onDateChange={setDate}
      isHijri={isHijri}
      handleOnHijriChange={setIsHijri}
      onClose={close}
    />
  );
}

export const OnWheels: Story = {
  render: () => <ModalStory>{({ close }) => <Wheels close={close} />}</ModalStory>,
};
