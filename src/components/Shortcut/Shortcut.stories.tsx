/*
 * Shows the card in Storybook with its arrow and without it. The shared args hold a value for each
 * required prop, so that a story states only what differs.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { GiftIcon } from '../../assets';
import { Colors } from '../../theme';
import { Shortcut } from './Shortcut';

const { oldGold } = Colors.palette.secondary;

const meta = {
  title: 'Shortcut',
  component: Shortcut,
  args: {
    source: GiftIcon,
    title: 'Games',
    description: 'Play every day and win data.',
    backgroundColor: oldGold,
    borderColor: oldGold,
    tintColor: Colors.palette.grey.white,
    onPress: () => {},
  },
} satisfies Meta<typeof Shortcut>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Leaves `showArrow` out, so that the component's own default, true, draws the arrow.
 */
export const WithArrow: Story = {};
export const WithoutArrow: Story = { args: { showArrow: false } };
