/*
 * Shows the push button in its three main styles, with controls for style, size and the disabled
 * state.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { Button } from './Button';

const meta = {
  title: 'Button',
  component: Button,
  tags: ['components'],
  args: { title: 'Primary' },
  argTypes: {
    onPress: { action: 'pressed the button' },
    variant: { control: 'select', options: Object.values(ButtonStyleEnum) },
    disabled: { control: 'boolean' },
    small: { control: 'boolean' },
  },
} satisfies Meta<typeof Button>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Adds nothing of its own: the title comes from `meta` and the style from the button's default
 * variant.
 */
export const Primary: Story = {};
export const Secondary: Story = {
  args: { title: 'Secondary', variant: ButtonStyleEnum.Secondary },
};
export const Tertiary: Story = {
  args: { title: 'Tertiary', variant: ButtonStyleEnum.Tertiary },
};
