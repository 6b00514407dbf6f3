/*
 * Shows the spinner's overlay in a full-screen layout, with the animation 100 design units wide.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { Spinner } from './Spinner';

const meta = {
  title: 'Spinner',
  component: Spinner,
  args: { width: 100 },
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof Spinner>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
