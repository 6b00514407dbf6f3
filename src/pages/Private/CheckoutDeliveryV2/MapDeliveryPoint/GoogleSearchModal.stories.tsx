/*
 * Shows the place search in Storybook inside a wrapper that holds the text and the open state, so
 * it can be typed in, cleared, closed and opened again. The suggestions stay as the args give
 * them, whatever is typed.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Button } from 'react-native';
import { GoogleSearchModal } from './GoogleSearchModal';

/**
 * inputValue only gives the text its first value. The props written after the spread replace args
 * of the same name, so the isOpen and callbacks in the args satisfy the types but have no effect.
 */
function WithState({ inputValue, ...search }: ComponentProps<typeof GoogleSearchModal>) {
  const [isOpen, setIsOpen] = useState(true);
  const [text, setText] = useState(inputValue);
  const close = () => setIsOpen(false);
  return (
    <GoogleSearchModal
      {...search}
      isOpen={isOpen}
      inputValue={text}
      onChangeInput={setText}
      onClearInput={() => setText('')}
      handleSelectGoogleSuggestion={close}
      handleClose={close}
    >
      <Button title="Open search" onPress={() => setIsOpen(true)} />
    </GoogleSearchModal>
  );
}

const nothing = () => {};

const meta = {
  title: 'GoogleSearchModal',
  component: GoogleSearchModal,
  args: {
    isOpen: true,
    inputValue: 'King',
    googleSuggestions: ['King Fahd Road, Riyadh', 'King Abdulaziz Road, Jeddah'].map(
      (description) => ({ id: description, description, placeId: description }),
    ),
    onChangeInput: nothing,
    onClearInput: nothing,
    handleSelectGoogleSuggestion: nothing,
    handleClose: nothing,
    children: null,
  },
  // Both stories go through the wrapper, so NotFound needs to change no more than the list and the
  // notice.
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof GoogleSearchModal>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Found: Story = {};
export const NotFound: Story = {
  args: { googleSuggestions: [], notice: 'No such place. Move the pin on the map instead.' },
};
