/*
 * Shows the code field of four digits when empty, filled, disabled and in error, with controls for
 * its props. The handler reports each change to the actions panel and doesn't feed it back into
 * value, which comes from the args.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { CodeFieldV2 } from './CodeField';

const meta = {
  title: 'CodeField',
  component: CodeFieldV2,
  tags: ['components'],
  argTypes: {
    numOfDigits: { control: 'number', description: 'Number of digits in the code field' },
    value: { control: 'text', description: 'Current value of the code field' },
    hasError: {
      control: 'boolean',
      description: 'If true, the field will display an error state',
    },
    disabled: { control: 'boolean', description: 'If true, the field will be disabled' },
    handleChange: {
      action: 'handleChange',
      description: 'Callback function to handle changes in the code field',
    },
  },
  args: {
    numOfDigits: 4,
    value: '',
    hasError: false,
    disabled: false,
    handleChange: action('handleChange'),
  },
} satisfies Meta<typeof CodeFieldV2>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * With an empty value no cell counts as the last filled one, so the cells share the regular
 * border.
 */
export const Default: Story = {};
export const Filled: Story = { args: { value: '1234' } };
export const Disabled: Story = { args: { value: '1234', disabled: true } };
/**
 * Inside this module the name hides the global Error.
 */
export const Error: Story = { args: { value: '1234', hasError: true } };
export const Interactive: Story = { args: { handleChange: action('changed') } };
