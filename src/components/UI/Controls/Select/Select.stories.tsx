/*
 * Shows the full-screen list in Storybook with four fruits. Select keeps no open state of its own,
 * so a template holds it, opens the list from a button and closes it when the top bar asks. The
 * stories differ only in their args, which render passes on to that template.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Button } from 'react-native';
import { action } from 'storybook/actions';
import { TypographyTypeV2 } from '../../../UI-V2/Typography/Typography';
import { SelectInputOption, SelectInputText } from '../SelectInput/SelectInputOption';
import { Select } from './Select';

/**
 * Takes isOpen and handleClose out of the props, because the state below stands in for the first
 * and wraps the second.
 */
function SelectTemplate({ isOpen = false, handleClose, ...props }: ComponentProps<typeof Select>) {
  // The arg is only the starting value: changing the isOpen control of a mounted story doesn't
  // open or close the list.
  const [isShown, setIsShown] = useState(isOpen);
  // Hides the list itself, so closing works even when no handler is given, and then passes the
  // event on.
  const close = () => {
    setIsShown(false);
    handleClose?.();
  };
  return (
    <>
      <Button title="Open Select" onPress={() => setIsShown(true)} />
      <Select {...props} isOpen={isShown} handleClose={close} />
    </>
  );
}

/**
 * With satisfies the object is checked but keeps its exact type, which tells StoryObj that the
 * required args are already given and lets a story be empty.
 */
const meta = {
  title: 'Select',
  component: Select,
  argTypes: {
    isOpen: { control: 'boolean', description: 'If true, the dropdown will be open' },
    headerLabel: { control: 'text', description: 'Header title of the select component' },
    dropdownOptions: { control: 'object', description: 'Array of dropdown options' },
    renderItem: { description: 'Function to render each item in the dropdown options' },
    renderSearch: { description: 'Function to render search input' },
    shouldRenderDivider: {
      control: 'boolean',
      description: 'If true, render a divider between items',
    },
    hideHeader: { control: 'boolean', description: 'If true, hide the header component' },
    headerIcon: { control: 'text', description: 'Optional header icon source' },
    handleClose: {
      action: 'handleClose',
      description: 'Callback function to handle closing the dropdown',
    },
  },
  args: {
    isOpen: false,
    headerLabel: 'Select',
    shouldRenderDivider: true,
    handleClose: action('handleClose'),
    dropdownOptions: [
      { id: '1', name: 'Apple' },
      { id: '2', name: 'Mango' },
      { id: '3', name: 'Banana' },
      { id: '4', name: 'Strawberries' },
    ],
    // These options have no press handler, so pressing a fruit leaves the list open.
    renderItem: ({ name }) => (
      <SelectInputOption label={name}>
        <SelectInputText type={TypographyTypeV2.ButtonL}>{name}</SelectInputText>
      </SelectInputOption>
    ),
  },
  render: (args) => <SelectTemplate {...args} />,
} satisfies Meta<typeof Select>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Closed: Story = { args: { isOpen: false } };
