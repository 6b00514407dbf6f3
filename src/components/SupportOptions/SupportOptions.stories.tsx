/*
 * Shows the row with three options that have neither icon nor address, so that pressing one opens
 * nothing.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { SupportOptions } from './SupportOptions';

const meta = {
  title: 'SupportOptions',
  component: SupportOptions,
  args: {
    options: ['Chat', 'Questions', 'Shops'].map((title) => ({ id: title, title })),
  },
} satisfies Meta<typeof SupportOptions>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
