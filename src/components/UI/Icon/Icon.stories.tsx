/*
 * Shows one icon of the table twice: in the picture's own colours, and drawn in a single colour
 * through TintedPicture.
 */
import type { Meta, StoryObj } from '@storybook/react-native';
import { Icon } from './Icon';

const meta = {
  title: 'Icon',
  component: Icon,
  args: { name: 'Share', size: 24 },
  argTypes: { tintColor: { control: 'color' } },
} satisfies Meta<typeof Icon>;

export default meta;

type Story = StoryObj<typeof meta>;

export const OwnColour: Story = {};
export const Tinted: Story = { args: { tintColor: '#FF6117' } };
