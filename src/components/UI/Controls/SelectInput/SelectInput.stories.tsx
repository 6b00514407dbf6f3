/*
 * Shows the select field in Storybook with four fruits to choose from. The field is controlled: it
 * reports a choice, or a wish to open or close, and then waits for new props. The template plays
 * the part of the form by keeping both values in state, and it forwards both events to the args,
 * where they are logged as actions.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { action } from 'storybook/actions';
import { SelectInput } from './SelectInput';

function SelectInputTemplate({
  isOpen,
  selectedOption,
  onOptionSelected,
  handleSelectStatus,
  ...props
}: ComponentProps<typeof SelectInput>) {
  // This state and the next take their args as starting values only; later changes in the controls
  // panel don't reach a mounted story.
  const [isShown, setIsShown] = useState(isOpen);
  const [selected, setSelected] = useState(selectedOption);
  return (
    <SelectInput
      {...props}
      isOpen={isShown}
      selectedOption={selected}
      onOptionSelected={(option) => {
        // Without this the field would go on showing the old option, since it doesn't remember a
        // choice.
        setSelected(option);
        onOptionSelected(option);
      }}
      handleSelectStatus={(opens) => {
        // The argument is the wanted state, not a signal to toggle, so it can be stored as it is.
        setIsShown(opens);
        handleSelectStatus(opens);
      }}
    />
  );
}

const meta = {
  title: 'SelectInput',
  component: SelectInput,
  argTypes: {
    isOpen: { control: 'boolean', description: 'If true, the dropdown will be open' },
    placeholder: { control: 'text', description: 'Placeholder text for the select input' },
    dropdownOptions: { control: 'object', description: 'Array of dropdown options' },
    selectedOption: { control: 'object', description: 'The currently selected option' },
    headerLabel: { control: 'text', description: 'Header label for the select input' },
    handleSelectStatus: {
      action: 'handleSelectStatus',
      description: 'Callback function to handle select dropdown status',
    },
    onOptionSelected: {
      action: 'onOptionSelected',
      description: 'Callback function when an option is selected',
    },
    disabled: { control: 'boolean', description: 'Disables the select input if true' },
  },
  args: {
    isOpen: false,
    placeholder: 'Select an option',
    headerLabel: 'Choose a fruit',
    dropdownOptions: [
      { id: '1', name: 'Apple' },
      { id: '2', name: 'Mango' },
      { id: '3', name: 'Banana' },
      { id: '4', name: 'Strawberry' },
    ],
    disabled: false,
    handleSelectStatus: action('handleSelectStatus'),
    onOptionSelected: action('onOptionSelected'),
  },
  render: (args) => <SelectInputTemplate {...args} />,
} satisfies Meta<typeof SelectInput>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * The template seeds its state from this arg, so the list covers the screen from the start.
 */
export const Open: Story = { args: { isOpen: true } };
/**
 * This object is a different one from the Mango in dropdownOptions. That is enough, because the
 * field shows its name and doesn't look it up in the list.
 */
export const WithSelectedOption: Story = { args: { selectedOption: { id: '2', name: 'Mango' } } };
/**
 * The option stays readable in faint text, while the arrow is left out.
 */
export const Disabled: Story = {
  args: { disabled: true, selectedOption: { id: '2', name: 'Mango' } },
};
